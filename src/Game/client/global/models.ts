import { loop } from '#engine';

/** What a restart clears, in this order. */
const CLEARED = [
  'GameModel',
  'LobbyModel',
  'MailModel',
  'RedDotModel',
  'WalletProxy',
  'PopHelper',
  'UpdateModel',
  'PhoneProxy',
] as const;

const made = new Map<string, () => void>();

/** A model says, when it is made, how a restart clears it. */
export function clearOnRestart(model: (typeof CLEARED)[number], clear: () => void): void {
  made.set(model, clear);
}

/** Clears the models that were made. */
export function clearModels(): void {
  for (const model of CLEARED) loop.guard(() => made.get(model)?.());
}
