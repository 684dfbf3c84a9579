import { ArmatureDisplay, handler, type Node, script, type Timelines } from '#engine';
import { button, color, group, lang, panel, picture, popUp, shine, text } from '#kit';
import { SlotWindow } from '#src/Game/Composite/ThreeSlot/SlotWindow';
import { raysFrom } from '../../../resources/prefab/active/offerPanel';

const RIGHT = 218;
const ROOM = { width: 300, height: 96 };

/** `stageX` is where the stage begins; `SlotFastManager` slides it to (-188, 42) at a table. */
export function slotWindow(name: string, stageX: number) {
  const ui = new SlotWindow();
  const taps = handler(ui, 'onLeaveClicked');
  const title = text('heading', lang('GAME_777'), { x: RIGHT, y: 144, size: 60, maxWidth: 340 });
  title.gradient = shine.gold;
  const Room = text('row', '', { y: -12, size: 40, weight: 800, color: color.money });
  const caption = text('caption', lang('SLOT_ROOM'), { y: 26 });
  const box = panel(
    'own',
    { y: -21, width: 860, height: 470, close: taps },
    raysFrom({ x: -188, y: 60 }, 836, 446),
    picture('white/glow', { x: -188, y: 60, width: 620, height: 470, opacity: 60 }),
    title,
    picture(
      'ui/well',
      { x: RIGHT, y: 47, ...ROOM },
      picture('white/line', { ...ROOM, color: color.gold, opacity: 150 }),
      caption,
      Room,
    ),
    text('body', lang('SLOT_CLOSED'), { x: RIGHT, y: -58, width: 400, weight: 600 }),
    button('red', lang('SLOT_LEAVE'), { x: RIGHT, y: -157, width: 268, height: 76, glyph: 'exit', taps }),
  );
  return script(popUp(name, {}, box, stage(stageX)), ui, { Room });
}

/** A curtain that is closed, under lights that take turns. */
function stage(x: number): Node {
  const curtain = (side: string, scaleX: number) =>
    group(
      side,
      { x: -133 * scaleX, y: 73, scaleX },
      picture('slot777/curtain', { name: `${side}Half`, anchorX: 1 / 136, anchorY: 221 / 222 }),
    );
  const root = group(
    'PanelNode',
    { x, y: 42 },
    picture('slot777/gate', { y: -11 }),
    picture('slot777/bulbs1', { name: 'bulbs1', y: 26 }),
    picture('slot777/bulbs2', { name: 'bulbs2', y: 26 }),
    curtain('left', 1),
    curtain('right', -1),
    picture('slot777/valance', { y: 72, anchorY: 0.9 }),
    picture('slot777/clasp', { y: -34, anchorY: 77 / 112 }),
  );
  return root.attach(ArmatureDisplay, { animations, autoplay: 'lights' }).node;
}

const TURN = 0.4;
const sway = { scaleX: { 0: 1, 0.8: [0.98, 'sineInOut'], 1.6: [1, 'sineInOut'] } } as const;
const animations: Timelines = {
  lights: {
    length: 4 * TURN,
    times: Number.POSITIVE_INFINITY,
    tracks: {
      bulbs1: { opacity: { 0: 255, [TURN]: 0, [2 * TURN]: 255, [3 * TURN]: 0 } },
      bulbs2: { opacity: { 0: 0, [TURN]: 255, [2 * TURN]: 0, [3 * TURN]: 255 } },
      leftHalf: sway,
      rightHalf: sway,
    },
  },
};
