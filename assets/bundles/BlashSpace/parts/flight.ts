import { type Node, type Part, Prefab, script } from '#engine';
import { color, group, picture, text } from '#kit';
import { BlastRocket } from '#src/Game/Composite/BlastSpace/BlastRocket';
import { BlastScaleLine } from '#src/Game/Composite/BlastSpace/BlastScaleLine';
import { BlastSpace } from '#src/Game/Composite/BlastSpace/BlastSpace';
import type { BlastSpaceBG } from '#src/Game/Composite/BlastSpace/BlastSpaceBG';
import { BlastSpaceRun } from '#src/Game/Composite/BlastSpace/BlastSpaceRun';
import { BlastTrail } from '#src/Game/Composite/BlastSpace/BlastTrail';
import { BlastWin } from '#src/Game/Composite/BlastSpace/BlastWin';
import type { GreatWin } from '#src/Game/Composite/Common/Component/GreatWin';
import { exhaust, firstBoom, heat, pinned, rocketBody, secondBoom, smoke } from './figures';

const WIDTH = 600;
/** The width of the frame's gold edge. */
const RIM = 7;
const ON_PAD = -47;

/** Between the panels: the launch pad, the rocket and its multiple. */
export function flight(SpaceBG: BlastSpaceBG, Great: GreatWin): BlastSpace {
  const { rocket, flame } = ship();
  const trail = pinned('blast/trail', { x: 298, y: 4 }, { name: 'Trail', y: -92 });
  const ScaleLineNode = group('Scale', { x: -274, y: -56 });
  const Rate = text('big', '1X', {
    name: 'Rate',
    y: 183,
    width: 540,
    lines: 1,
    size: 132,
    weight: 800,
    shadow: { color: 0x2a1466, x: 0, y: -6 },
  });
  Rate.gradient = [0xffffff, 0xffe08a];
  const texts = script(group('Run', { x: 180, y: -30 }), BlastSpaceRun, {});
  const RateBorder = border(ScaleLineNode, Rate, trail, texts);
  const pad = (name: 'back' | 'front', pin: number, y: number): Node =>
    pinned(`blast/pad-${name}`, { x: 250, y: pin }, { name: `Pad-${name}`, y });
  // so low that each part of the pad has left the screen by the time `BlastSpace` hides it
  const ground = (part: Node): Node => group('Ground', { y: -675 }, part);
  const [LaunchBaseBack, LaunchBaseFront] = [pad('back', 158, 494), pad('front', 100, 486)];
  const Smoke = smoke({ y: -225 });
  const root = group(
    'Flight',
    { y: -45 },
    ground(LaunchBaseBack),
    RateBorder,
    rocket,
    ground(LaunchBaseFront),
    Smoke,
    winToast(Great),
  );
  script(root, BlastTrail, { parts: [trail, flame] });
  return script(root, BlastSpace, {
    SpaceBG,
    ScaleLineNode,
    ScaleLine: new Prefab('ScaleLine', mark),
    LaunchBaseBack,
    LaunchBaseFront,
    Rocket: rocket,
    Smoke,
    RateBorder,
    Rate,
  });
}

function ship() {
  const { body: Rocket, flame } = rocketBody();
  const parts = { Rocket, Fire: exhaust(), Boom1: firstBoom(), Boom2: secondBoom(), ShakeImage: heat() };
  const { Fire, Boom1, Boom2, ShakeImage } = parts;
  const root = group('Ship', { y: ON_PAD }, Fire, Rocket, ShakeImage, Boom1, Boom2);
  return { rocket: script(root, BlastRocket, parts), flame };
}

/** The frame clips its contents, so that they appear as it opens. */
function border(...parts: readonly Part[]): Node {
  const edges = { left: RIM, right: RIM, top: RIM, bottom: RIM };
  const inside = group('Inside', { clip: 'box', ...edges }, ...parts);
  const crest = pinned('blast/crest', { x: 122, y: 44 }, { name: 'Crest', top: -40 });
  return picture('blast/border', { name: 'RateBorder', width: WIDTH, height: 565 }, inside, crest).node;
}

const TAG = { width: 64, height: 34 };

function mark(): Node {
  const TextRatio = text('label', '', { width: 56, lines: 1, weight: 700 });
  const Tag = picture('white/pill', { x: TAG.width / 2, ...TAG, color: color.night, opacity: 205 }).node;
  Object.assign(TextRatio.node, { x: Tag.x });
  // turned by a quarter, so that the shade fades to the right
  const line = picture('white/shade', { x: TAG.width + 220, width: 2, height: 440, angle: 90, opacity: 130 });
  return script(group('Mark', { height: TAG.height }, line, Tag, TextRatio), BlastScaleLine, {
    Tag,
    TextRatio,
  }).node;
}

function winToast(Great: GreatWin): Node {
  const WinLabel = text('money', '', { x: 34, size: 46, weight: 800, width: 260, lines: 1 });
  const coin = picture('chip/rupee', { x: -136, scale: 1.15 });
  const WinNode = picture(
    'blast/win',
    { name: 'Win', width: 364, height: 84, active: false },
    coin,
    WinLabel,
  ).node;
  return script(group('Toast', { y: -211 }, WinNode), BlastWin, { WinNode, WinLabel, Great }).node;
}
