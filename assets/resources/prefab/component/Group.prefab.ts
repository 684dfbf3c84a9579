import { handler, type Node, script } from '#engine';
import { color, frame, type Glyph, glyph, group, ink, inked, lang, picture, pressable, text } from '#kit';
import { Group } from '#src/Game/client/component/Group';

const HEIGHT = 36;
/** Half the gap between the bars of two groups. */
const GAP = 5;
const LOOKS = [0, 1, 2, 3];
/** The width of a sign, which is smaller than the area that can be touched. */
const DISC = 26;
const FINGER = 48;
const SPARE = (FINGER - DISC) / 2;

export default () => {
  const bar = new Group();
  const back = picture('card/group-0', { name: 'GroupBack', height: HEIGHT, left: GAP, right: GAP });
  const room = { width: 86, left: 36, right: 36 };
  const score = text('caption', '', { ...room, lines: 1, weight: 700, color: color.white });
  const caption = text('button', lang('TABLE_AH'), { width: 116, lines: 1, size: 22, ...inked(ink.gold) });
  const add = picture('ui/button-gold', { name: 'AddButton', y: 46, width: 140, height: 46 }, caption);
  add.node.active = false;
  pressable(add, handler(bar, 'onAddBtnClicked'));
  const left = mover('left', { left: GAP + 5 - SPARE });
  const right = mover('right', { right: GAP + 5 - SPARE });
  pressable(left, handler(bar, 'onMoveBtnClicked', '-1'));
  pressable(right, handler(bar, 'onMoveBtnClicked', '1'));
  return script(group('Group', { width: 158, height: HEIGHT }, back, score, left, right, add), bar, {
    GroupBack: back,
    AddButtonBack: add,
    GroupScore: score,
    LeftBtn: left,
    RightBtn: right,
    AddButton: add.node,
    Frame_Back: LOOKS.map((look) => frame(`card/group-${look}`)),
    Frame_Button_Back: LOOKS.map(() => frame('ui/button-gold')),
  });
};

const mover = (sign: Glyph, edge: { readonly left: number } | { readonly right: number }): Node => {
  const disc = picture('white/circle', { width: DISC, height: DISC, color: color.night, opacity: 130 });
  return group('Move', { width: FINGER, height: FINGER, ...edge }, disc, glyph(sign, 20));
};
