import { deployment } from './deployment';

const settings = {
  HotUpdateUrl: deployment.configService,
  /** Players without an Indian operator get the offline games, unless the service has white-listed them. */
  CheckMCC: true,
  ShowAdMob: false,
  isEncryption: true,
  /** Name of the one field that carries a wrapped message. */
  encryptionKey: deployment.messageKeyName,
  encryptionMD5: deployment.messageKey,
  referAndEarnDecryptKey: deployment.referralKey,
  JavaCallbackKey: 'rfxdboe',
  IOSCallbackKey: 'qmzvlta',
  ANDROID_API: 'com/morvelle/bridge/SDKEntrance',
  IOS_API: 'SDKEntrance',
  IFSCUrl: deployment.ifscLookup,
  Channel: deployment.channel,
  PrivatePolicyUrl: `${deployment.website}/policy/policy.html`,
  ContactUsUrl: `${deployment.website}/policy/tous.html`,
  TermsUrl: `${deployment.website}/policy/terms.html`,
  RefundUrl: `${deployment.website}/policy/refund.html`,
  AboutUsUrl: `${deployment.website}/about.html`,
  PackageName: deployment.packageName,
  isImagePackage: true,
  apkName: 'none',
};

/** The settings of this build. */
export const GameConfig: Readonly<typeof settings> = settings;
export { GameConfig as Config };
