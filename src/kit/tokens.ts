import { betArea, button, input, color as palette } from '../../art/tokens.json';

/** What the client colours by code; the pictures have their colours already. */
export const color = {
  main: hex(palette.text.main),
  white: hex(palette.text.white),
  soft: hex(palette.text.soft),
  mute: hex(palette.text.mute),
  hint: hex(palette.text.hint),
  money: hex(palette.text.money),
  onGold: hex(palette.text.onGold),
  win: hex(palette.text.win),
  loss: hex(palette.text.loss),
  gold: hex(palette.gold[300]),
  teal: hex(palette.teal[300]),
  ruby: hex(palette.ruby[400]),
  rubyMid: hex(palette.ruby[500]),
  rubyDeep: hex(palette.ruby[600]),
  rubyDark: hex(palette.ruby[700]),
  night: hex(palette.night[950]),
  /** thin lines and signs in fields */
  line: hex(input.stroke),
  sign: hex(palette.text.hint),
  /** hearts, and diamonds unless they have a colour of their own */
  suit: 0xda1a1a,
  /** a player's turn at its start and at its end */
  turn: 0xfff10a,
  turnEnd: 0xe02323,
  well: hex(palette.well),
  dim: 0x030c17,
} as const;

/** Colours at the top and at the foot of gold and ivory texts. */
export const shine = {
  gold: [0xfff8dc, 0xffd25e],
  ivory: [0xfffdf0, 0xffe9ae],
} as const;

const inkOf = ({ text, drop }: { text: string; drop: string }) => ({ color: hex(text), shadow: hex(drop) });

export type AreaTone = keyof typeof betArea.fill;
/** The colour at the foot of a betting area. */
export const areaFoot = (tone: AreaTone): number => hex(betArea.fill[tone][2] ?? '');

/** Colours of the captions and glyphs on buttons, and of their shadows. */
export const ink = {
  gold: inkOf(button.kinds.gold),
  teal: inkOf(button.kinds.teal),
  blue: inkOf(button.kinds.blue),
  red: inkOf(button.kinds.red),
  off: inkOf(button.kinds.off),
  soft: { color: color.soft, shadow: color.night },
} as const;

export const space = {
  /** from the edge of the screen to what can be tapped */
  edge: 24,
  /** from a panel's side to its content */
  panel: 34,
  /** between buttons in a row */
  buttons: 30,
  /** between the rows of a list */
  rows: 8,
} as const;

export const panelSize = {
  alert: { width: 470, height: 322 },
  form: { width: 760, height: 520 },
  list: { width: 1212, height: 648 },
} as const;

function hex(text: string): number {
  return Number.parseInt(text.slice(1), 16);
}
