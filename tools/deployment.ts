/** Where the package lies that tools play: never in the place of one for players. */
export const TRIAL = '.cache/client';

/** What a setting has to be; null: it may be anything. An empty text switches a service off. */
const address = /^(https?:\/\/[^\s/]|\/(?!\/))\S*$/;
const settings: Readonly<Record<string, { readonly form: RegExp; readonly mayLack?: true }>> = {
  configService: { form: address },
  assetStore: { form: address },
  website: { form: address },
  ifscLookup: { form: address },
  messageKeyName: { form: /^\w+$/ },
  messageKey: { form: /^\S+$/ },
  referralKey: { form: /^\S+$/ },
  channel: { form: /^\w+$/ },
  packageName: { form: /^\w+(\.\w+)+$/ },
  kycService: { form: address, mayLack: true },
  kycClientId: { form: /^\S+$/, mayLack: true },
  kycClientSecret: { form: /^\S+$/, mayLack: true },
  testPaymentGateway: { form: address, mayLack: true },
  testPaymentNotice: { form: address, mayLack: true },
  testPaymentProof: { form: address, mayLack: true },
};

/** Whoever puts a path behind one of these begins it with "/". */
const folders = ['assetStore', 'website', 'kycService', 'testPaymentGateway', 'testPaymentNotice'];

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
    Object.keys(settings).map((name) => {
      const value = environment[variableOf(name)] ?? '';
      return [name, folders.includes(name) ? value.replace(/\/$/, '') : value];
    }),
  );
}
