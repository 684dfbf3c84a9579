const traced = new Set<PropertyKey>([
  'func_level',
  'isCashGame',
  'HttpServerUrl',
  'WebSocketUrl',
  'WalletUrl',
  'ServiceUrl',
  'ApkUrl',
]);

let instance: GlobalValue | undefined;

/** The run-time settings: what the server configuration and the login scene have found out. */
export class GlobalValue {
  func_level = 0;
  isCashGame = false;

  HttpServerUrl = '';
  WebSocketUrl = '';
  WalletUrl = '';
  ServiceUrl = '';
  ApkUrl = '';

  /** Lobby visits in this run. */
  firstLogin = 0;

  userParentUid = 0;
  shareChannel: number | string = 0;
  parentChannel = '';
  isShowReferAndEarn = false;

  static getInstance(): GlobalValue {
    instance ??= create();
    return instance;
  }
  /** For tests, whose files each begin with new settings. A restart of the client keeps them. */
  static forget(): void {
    instance = undefined;
  }
}

function create(): GlobalValue {
  console.log('[GlobalValue:] constructed!!!');
  return new Proxy(new GlobalValue(), {
    get(values, name) {
      const value = Reflect.get(values, name);
      trace('get', name, value);
      return value;
    },
    set(values, name, value) {
      trace('set', name, value);
      return Reflect.set(values, name, value);
    },
  });
}

function trace(access: string, name: PropertyKey, value: unknown): void {
  if (traced.has(name)) console.log(`[GlobalValue:] ${access} ${String(name)} call value is: ${value}`);
}
