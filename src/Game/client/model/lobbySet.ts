import { bindings, ports } from '#engine';

const VIBRATION = 'Game_Audio_Vibration';
const FOUR_COLOURS = 'Card_is4Color';

const lobbySet = {
  /** Volumes as the settings show them, 0 to `volumeMax`. */
  music: 0,
  sound: 0,
  volumeMax: 100,
  isPlayVibration: true,
  isDisableAll: false,
  isPlayTimeOver: true,
  isPlayOwnRound: true,
};

/** The player's settings, which the panels and the tables watch under "lobbySet". */
export const settings: Readonly<typeof lobbySet> = lobbySet;
bindings.add('lobbySet', lobbySet);

export function updateSettings(changes: Partial<typeof lobbySet>): void {
  for (const [field, value] of Object.entries(changes)) bindings.set(`lobbySet.${field}`, value);
}

/** Reads what the player last chose. Vibration is on by default. */
export function readVibration(): void {
  updateSettings({ isPlayVibration: ports().store.get(VIBRATION) !== 'false' });
}
export function storeVibration(isOn: boolean): void {
  updateSettings({ isPlayVibration: isOn });
  ports().store.set(VIBRATION, JSON.stringify(isOn));
}

/** Whether each suit of the cards has a colour of its own. Off by default. */
export const readFourColours = (): boolean => ports().store.get(FOUR_COLOURS) === 'true';
export function storeFourColours(isOn: boolean): void {
  ports().store.set(FOUR_COLOURS, JSON.stringify(isOn));
}
