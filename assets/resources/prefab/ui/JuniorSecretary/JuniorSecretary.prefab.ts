import { contains, handler, SkeletonPlayer, script, type Timelines } from '#engine';
import { everywhere, group, picture, pressable, text } from '#kit';
import { JuniorSecretary } from '#src/Game/client/logic/ui/JuniorSecretary/JuniorSecretary';

/** The place of the figure; x counts from the left edge of the screen, to which the panel slides. */
const BREAST = { x: 162, y: -142 };
/** Where the bubble comes out from behind the figure. */
const BEAK = 300;

const acts: Timelines = {
  idle: {
    length: 2.4,
    tracks: {
      head: { angle: { 0: 0, 0.6: [2, 'sineInOut'], 1.8: [-2, 'sineInOut'], 2.4: [0, 'sineInOut'] } },
      tail: { scaleX: { 0: 1, 1.2: [1.04, 'sineInOut'], 2.4: [1, 'sineInOut'] } },
    },
  },
  wink: {
    length: 0.9,
    tracks: {
      lid: { opacity: { 0: 0, 0.3: 255, 0.45: 255, 0.46: 0 } },
      wing: {
        angle: { 0: 0, 0.2: [20, 'sineInOut'], 0.4: 0, 0.6: [20, 'sineInOut'], 0.9: [0, 'sineInOut'] },
      },
    },
  },
};

export default () => {
  const ui = new JuniorSecretary();
  const close = handler(ui, 'onCloseLayerClick');
  const Message = text('body', '', {
    x: -242,
    width: 500,
    lines: 3,
    size: 23,
    weight: 700,
    align: 'left',
    color: 0x113857,
  });
  const bubble = picture('assistant/bubble', { x: 296 }, Message);
  const Bubble = group('Bubble', {}, pressable(bubble, close, {}));
  const window = group(
    'Window',
    { x: BEAK, y: -97, anchorX: 0, width: 600, height: 160, clip: 'box' },
    Bubble,
  );
  const figure = bird();
  // down to its feet: below them lie the lobby's buttons
  figure.hitArea = (at) => contains({ x: -150, y: -104, width: 300, height: 264 }, at);
  pressable(figure, close, {}).key = 'Escape';
  const panel = group('panel', {}, window, figure);
  return script(group('JuniorSecretary', everywhere(), panel), ui, {
    panel,
    Bubble,
    Message,
    Figure: figure.attach(SkeletonPlayer, { animations: acts }),
  });
};

/** A young peacock, whose parts are placed from its breast. */
function bird() {
  const wing = { anchorX: 12 / 72, anchorY: 1 - 14 / 80 };
  const lid = picture('assistant/lid', { name: 'lid', x: 30, y: -1, opacity: 0 });
  return group(
    'Bird',
    { ...BREAST, width: 300, height: 320 },
    picture('assistant/tail', { name: 'tail', anchorX: 0.5, anchorY: 1 - 182 / 228 }),
    picture('assistant/wing', { x: -44, y: 18, scaleX: -1, angle: -28, ...wing }),
    picture('assistant/body', { anchorY: 1 - 60 / 172 }),
    picture('assistant/wing', { name: 'wing', x: 48, y: 6, angle: 100, ...wing }),
    picture('assistant/head', { name: 'head', y: 92, anchorY: 1 - 136 / 200 }, lid),
  );
}
