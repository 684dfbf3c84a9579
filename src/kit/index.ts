export { column, grid, row } from './arrange';
export { progressBar, slider } from './bar';
export {
  type ButtonKind,
  type ButtonOptions,
  button,
  inked,
  pressable,
  roundButton,
  setKind,
} from './button';
export { cardFrames, cardShape, frame } from './card';
export { checkbox, oneOf, segment, segments, tab, toggle } from './choice';
export { roomSign, tablePurse, tools, wayOut } from './corners';
export { emptyList, Turning, waitingEye } from './eye';
export { chooser, Field, type FieldOptions, field, fieldShape } from './field';
export { Filling } from './filling';
export { flyingCoin } from './flyingCoin';
export { ground } from './ground';
export { defaultHeads, head, headFrame } from './head';
export { type ListOptions, list, listHead, listRow, type RowLook, rowLooks } from './list';
export { closeButton, type PanelOptions, pagePanel, panel, popUp, titleBar } from './panel';
export { divider, type Glyph, glyph, type PictureOptions, picture } from './picture';
export { Pill, type PillKind, pill, redDot } from './pill';
export { type At, everywhere, group, labelOf } from './place';
export { Pulse, pulsing } from './pulse';
export { type Backdrop, bottomBar, sceneRoot, topBar } from './scene';
export { scorePlate, seatHead, seatShape } from './seat';
export { lang, richText, type Text, type TextOptions, type TextStyle, text } from './text';
export { type Gem, gameTile, purse, shortcut } from './tile';
export { type AreaTone, areaFoot, color, ink, panelSize, shine, space } from './tokens';
export { valueLine } from './valueLine';
export { clash, versus } from './versus';
