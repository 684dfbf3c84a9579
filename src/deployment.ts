/**
 * The settings that each deployment of the service has for itself, with the values for development and tests.
 * An address that begins with "/" belongs to the origin that served the client; an empty one switches its
 * service off.
 */
export const standard = {
  configService: '/config',
  assetStore: '/store',
  website: '/site',
  ifscLookup: '/site/ifsc.html',

  messageKeyName: '51aba778fa3318eb',
  messageKey: '10fbcddeb17fc14078a075e638740ba6',
  referralKey: 'morvelle_refer_in',

  channel: 'tessel_mint',
  packageName: 'com.morvelle.app',

  kycService: '/kyc',
  kycClientId: 'adbd23711e',
  kycClientSecret: '3729a6e262d12f4ce61eb7c5b2c83a34',

  testPaymentGateway: '',
  testPaymentNotice: '',
  testPaymentProof: '',
};

/** Development means: with the stand-in service, on a simulated phone. A package for players has neither. */
export const isDevelopment = import.meta.env.DEPLOYMENT === undefined;

/** The settings of this build, from its environment. */
export const deployment: Readonly<typeof standard> = import.meta.env.DEPLOYMENT ?? standard;
