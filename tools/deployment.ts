/** Where the package lies that tools play: not in `dist`, which may hold one for players. */
export const TRIAL = '.cache/client';

interface Setting {
  readonly form: RegExp;
  /** An empty text switches its service off. */
  readonly mayLack?: true;
  /** Paths are appended to it, each with a "/" of its own. */
  readonly isFolder?: true;
}

const address = /^(https?:\/\/[^\s/]|\/(?!\/))\S*$/;
const settings: Readonly<Record<string, Setting>> = {
  configService: { form: address },
  assetStore: { form: address, isFolder: true },
  website: { form: address, isFolder: true },
  ifscLookup: { form: address },
  messageKeyName: { form: /^\w+$/ },
  messageKey: { form: /^\S+$/ },
  referralKey: { form: /^\S+$/ },
  channel: { form: /^\w+$/ },
  packageName: { form: /^\w+(\.\w+)+$/ },
  kycService: { form: address, mayLack: true, isFolder: true },
  kycClientId: { form: /^\S+$/, mayLack: true },
  kycClientSecret: { form: /^\S+$/, mayLack: true },
  testPaymentGateway: { form: address, mayLack: true, isFolder: true },
  testPaymentNotice: { form: address, mayLack: true, isFolder: true },
  testPaymentProof: { form: address, mayLack: true },
};

const PREFIX = 'MORVELLE_';
/** messageKey: MORVELLE_MESSAGE_KEY */
const variableOf = (name: string): string => PREFIX + name.replace(/[A-Z]/g, '_$&').toUpperCase();

type Environment = Readonly<Record<string, string | undefined>>;

/**
 * The settings of a service of one's own, each from its variable; null: none is set, and the client plays with the
 * stand-in. Once one is set, all others have to be.
 */
export function readDeployment(environment: Environment): Readonly<Record<string, string>> | null {
  const known = Object.keys(settings).map(variableOf);
  const given = Object.keys(environment).filter((name) => name.startsWith(PREFIX));
  if (given.length === 0) return null;
  const unknown = given.filter((name) => !known.includes(name)).map((name) => `${name} is no setting`);
  const wrong = Object.entries(settings).flatMap(([name, { form, mayLack }]) => {
    const variable = variableOf(name);
    const value = environment[variable] ?? '';
    if (value === '') return mayLack ? [] : [`${variable} is missing`];
    return form.test(value) ? [] : [`${variable} is malformed`];
  });
  if (unknown.length + wrong.length > 0) throw new Error([...unknown, ...wrong].join('\n'));
  return Object.fromEntries(
    Object.entries(settings).map(([name, { isFolder }]) => {
      const value = environment[variableOf(name)] ?? '';
      return [name, isFolder ? asFolder(value) : value];
    }),
  );
}

/** Without slashes at the end. The root becomes "/.", since an empty text would switch its service off. */
const asFolder = (value: string): string => value && (value.replace(/\/+$/, '') || '/.');
