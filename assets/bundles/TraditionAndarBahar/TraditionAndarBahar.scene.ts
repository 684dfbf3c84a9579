import {
  ArmatureDisplay,
  handler,
  type Label,
  Layout,
  type Node,
  type Part,
  Prefab,
  script,
  type Timelines,
} from '#engine';
import { color, group, lang, list, picture, pressable, roundButton, seatHead, text } from '#kit';
import type { CompositeUI } from '#src/Game/Composite/Common/UI/CompositeUI';
import {
  TRADITION_PLAYER_SELF,
  TraditionHeadPosition,
} from '#src/Game/Composite/Common/Utils/CompositeConst';
import { CompositeGameEvent } from '#src/Game/Composite/Common/Utils/CompositeEvent';
import { sides } from '#src/Game/Composite/TraditionAndarBahar/Script/sideLook';
import { TraditionABDealer } from '#src/Game/Composite/TraditionAndarBahar/Script/TraditionABDealer';
import { TraditionABRecordSmall } from '#src/Game/Composite/TraditionAndarBahar/Script/TraditionABRecordSmall';
import { TraditionChooseBetChip } from '#src/Game/Composite/TraditionAndarBahar/Script/TraditionChooseBetChip';
import {
  betsOf,
  TraditionPlayerHead,
} from '#src/Game/Composite/TraditionAndarBahar/Script/TraditionPlayerHead';
import { TraditionUI } from '#src/Game/Composite/TraditionAndarBahar/Script/TraditionUI';
import { traditionAB } from '#src/Game/Composite/TraditionAndarBahar/Script/traditionAB';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import type { Flights } from '#src/Game/fromework/component/Flights';
import {
  type AreaParts,
  amounts,
  areaName,
  areaTitle,
  veilOver,
} from '../../resources/prefab_composite/common/areas';
import { type Foot, memberButton } from '../../resources/prefab_composite/common/bars';
import card from '../../resources/prefab_composite/common/CompositeCard.prefab';
import { clock, winSign } from '../../resources/prefab_composite/common/effects';
import { bead, historyBar, resultRow } from '../../resources/prefab_composite/common/results';
import { besideHead, paying } from '../../resources/prefab_composite/common/seats';
import { bettingTable } from '../../resources/prefab_composite/common/table';

/** The area of a side: Andar's is at the left, Bahar's at the right, with the open card between them. */
const AREA = { x: 250.5, y: -1, width: 370, height: 154 };
const SPOT = 128.5;
const SHOE = { x: 172, y: 153 };
const grounds = ['blue3', 'red3'].map((look) => `Texture/Composite/Odds/composite_odds_bg_${look}`);
const names = ['AB_ANDAR', 'AB_BAHAR'];
const taps = ['onAndarClick', 'onBaharClick'] as const;

const area =
  (ui: TraditionUI) =>
  (title: string, side: number): AreaParts => {
    const way = side === 0 ? -1 : 1;
    const spot = picture('ui/rim', { x: way * (SPOT - AREA.x), width: 98, height: 134, opacity: 150 });
    const ground = picture(grounds[side] ?? '', { name: title, ...AREA, x: way * AREA.x }, spot);
    pressable(ground, handler(ui, taps[side] ?? 'onAndarClick'), {}).isNotPlaySound = true;
    const texts = group(
      title,
      { x: way * 308, y: 50 },
      areaName(lang(title), 30, side === 0 ? 'blue' : 'red'),
    );
    return { ground: ground.node, veil: veilOver(ground), texts };
  };

// ---- the host and his cards

function host(): ArmatureDisplay {
  const hand = (name: string, way: number) =>
    group(
      name,
      { x: way * 46, y: 198, scaleX: -way },
      picture('traditionAb/host-arm', { x: -33, y: -36, scale: 0.88 }),
    );
  const head = group('head', { y: 222 }, picture('traditionAb/host-head', { y: 66, scale: 0.88 }));
  const body = picture('traditionAb/host-body', { y: 187, scale: 0.88 });
  const table = picture('traditionAb/table', { y: -38 });
  const all = group('Host', {}, body, head, table, hand('left', -1), hand('right', 1));
  return all.attach(ArmatureDisplay, { animations: hostMoves });
}
/** One hand draws each card from the shoe; the other passes on those for its side. */
const draws = { angle: { 0: 26, 0.06: 26, 0.22: [-14, 'quadOut'], 0.45: [0, 'quadInOut'] } } as const;
const passes = { angle: { 0: 0, 0.08: 14, 0.24: [-14, 'quadOut'], 0.45: [0, 'quadInOut'] } } as const;
const hostMoves: Timelines = {
  dealLeft: {
    length: 0.45,
    tracks: { right: draws, left: passes, head: { angle: { 0: 0, 0.15: 3, 0.45: 0 } } },
  },
  dealRight: { length: 0.45, tracks: { right: draws, head: { angle: { 0: 0, 0.15: -3, 0.45: 0 } } } },
  nod: {
    length: 1,
    tracks: { head: { y: { 0: 0, 0.2: [-7, 'quadOut'], 0.45: 0, 0.65: [-6, 'quadOut'], 0.9: 0 } } },
  },
};

function dealer() {
  const Host = host();
  const pile = [0, 1, 2].map((i) => picture('card/back', { y: 28 + i, scale: 0.35 }));
  const shoe = group('Shoe', SHOE, picture('betting/shoe-back', { y: 33, scale: 0.62 }), ...pile);
  // cards slip out from behind it
  const front = group(
    'Front',
    SHOE,
    picture('betting/shoe-front', { scale: 0.62 }),
    picture('betting/shoe-eye', { scale: 0.62 }),
  );
  const CardParent = group('Cards');
  const place = (name: string, x: number) => group(name, { x, y: AREA.y });
  const slots = {
    OpenSlot: place('OpenSlot', 0),
    AndarSlot: place('AndarSlot', -SPOT),
    BaharSlot: place('BaharSlot', SPOT),
  };
  const Dealer = group('Dealer', SHOE);
  const frame = picture('ui/rim', { y: AREA.y, width: 104, height: 140 });
  const above = group('Dealing', {}, frame, Dealer, ...Object.values(slots), CardParent, front);
  const Prefab_Card = new Prefab('CompositeCard', card);
  script(above, TraditionABDealer, { Host, Dealer, CardParent, ...slots, Prefab_Card });
  return { edge: [Host, shoe], above };
}

// ---- the seats

const HEAD = 64;
const PICTURE = 100;

/** What a player has staked on a side. */
function stake(side: 0 | 1): { root: Node; label: Label } {
  const label = text('amount', '', { size: 20, weight: 700 });
  const root = amounts({ height: 26 }, label);
  root.add(picture(sides[side], { width: 26, height: 26 }).node, -1);
  return { root, label };
}

const seat =
  (Chips: Flights) =>
  ({ x, y }: { x: number; y: number }, entry: number): Node => {
    const Index = entry === 4 ? TRADITION_PLAYER_SELF : entry;
    const {
      root: head,
      head: Icon_Image,
      frame: Icon_Frame,
      turn,
      light,
    } = seatHead(PICTURE, { scale: HEAD / PICTURE });
    const Icon_Empty = picture('seat/empty', { scale: HEAD / 76 }).node;
    const Target = group('Target', {}, Icon_Empty, head);
    const round = group('Head', { y: 10, width: HEAD, height: HEAD }, Target);
    const width = Index === TRADITION_PLAYER_SELF ? 132 : 112;
    const line = { width: width - 10, lines: 1 } as const;
    const Name_Text = text('caption', '', { ...line, y: 8, color: color.main });
    const Money_Value = text('amount', '', { ...line, y: -10, size: 18, weight: 700, color: color.money });
    const Plate = picture('seat/plate', { y: -41, width, height: 42 }, Name_Text, Money_Value).node;
    const [andar, bahar] = [stake(0), stake(1)];
    const stakes = group('Stakes', { y: 66 }, andar.root, bahar.root);
    stakes.attach(Layout, { spacingX: 6 });
    const mark = { x: 30, y: 34 };
    const Node_Betted = picture('traditionAb/bet', { ...mark, active: false }).node;
    const Node_Skip = picture('traditionAb/skip', { ...mark, active: false }).node;
    const seconds = text('label', '', { size: 18, weight: 800, color: color.onGold });
    const Node_Countdown_BG = picture('seat/time', { ...mark, width: 32, height: 32 }, seconds).node;
    const Node_Win = picture('white/glow', {
      y: 10,
      width: 170,
      height: 170,
      color: color.gold,
      active: false,
    }).node;
    const made = group(
      'Seat',
      { x, y },
      Node_Win,
      round,
      Plate,
      stakes,
      Node_Betted,
      Node_Skip,
      Node_Countdown_BG,
    );
    script(made, TraditionPlayerHead, {
      Icon_Empty,
      Icon_Image,
      Icon_Frame,
      Name_Text,
      Money_Value,
      Plate,
      Index,
      Node_Betted,
      Node_Skip,
      Node_Countdown_BG,
      Node_Win,
      Node_Light: light,
      Money_Node_A: andar.root,
      Money_Node_B: bahar.root,
      Money_Value_A: andar.label,
      Money_Value_B: bahar.label,
      Label_Countdown_Value: seconds,
      Node_Countdown_Mask: turn,
    });
    const wins = { x: besideHead(HEAD, x), y: Index === TRADITION_PLAYER_SELF ? 84 : 10 };
    return paying(made, Index, Chips, Target, wins);
  };
const seats = (coins: Flights): Part[] => TraditionHeadPosition.slice(0, 5).map(seat(coins));

// ---- the foot of the screen

const chip = new Prefab('Chip', () => {
  const choice = new TraditionChooseBetChip();
  const Light = picture('betting/chip-light', { active: false }).node;
  const Value = text('number', '', { y: 4, size: 17, maxWidth: 40 });
  const Chap_Icon = picture('', { width: 74, height: 82 }, Value);
  const Lift = group('Lift', {}, Light, Chap_Icon);
  const root = group('Chip', { width: 74, height: 82 }, Lift);
  pressable(root, handler(choice, 'onClick'));
  return script(root, choice, { Light, Chap_Icon, Value, Lift }).node;
});

/** Half the height of the bar, and its width on the widest phones. */
const FOOT = 49;
const WIDEST = 1680;

function foot(own: TraditionUI) {
  return (ui: CompositeUI, coins: Flights): Foot => {
    const members = memberButton(ui, coins, { x: -600, y: -196 });
    const side = (title: string, index: 0 | 1) => {
      const value = text('number', '', { size: 28, color: color.money });
      const back = picture(
        index ? 'traditionAb/bahar' : 'traditionAb/andar',
        { name: title, x: (index ? 1 : -1) * 480, y: FOOT },
        areaTitle(lang(title), 32, { x: -46, maxWidth: 138 }),
        picture('betting/pill', { x: 74, width: 76, height: 42 }, value),
      );
      pressable(back, handler(own, taps[index]));
      return { back, value };
    };
    const [andar, bahar] = [side('AB_ANDAR', 0), side('AB_BAHAR', 1)];
    const bar = list({ y: FOOT, width: 574, height: 176, horizontal: true, gap: 12 });
    // room for the light round the outer chips
    const row = bar.content.get(Layout);
    if (row) row.padding = { left: 34, right: 34 };
    const ground = picture('ui/bottom-bar', { y: FOOT, width: WIDEST, height: 2 * FOOT });
    const Bottom = group('Bottom', {}, ground, andar.back, bahar.back, bar);
    script(group('Controls', { bottom: 0 }, Bottom), own, {
      Bottom,
      ChipsNode: bar.content,
      BetChipPrefab: chip,
      AndarValue: andar.value,
      BaharValue: bahar.value,
    });
    return { parts: [members.root, own], MemberCount: members.count };
  };
}

const results = (ui: CompositeUI) => {
  const look = {
    gap: 6,
    item: new Prefab('Side', () => bead(26, sides[0])),
    ring: () => picture('betting/bead-new', { width: 31, height: 31 }),
  };
  const { root, parts } = resultRow(14 - 636 / 2, look);
  script(root, TraditionABRecordSmall, parts);
  return historyBar(ui, { x: 0, y: 102, width: 636, height: 32 }, root);
};

export default () => {
  const own = new TraditionUI();
  const { edge, above } = dealer();
  return bettingTable({
    game: traditionAB,
    title: lang('GAME_TRADITION_AB'),
    ground: 'traditionAb/ground',
    edge,
    clock: clock({ x: -172, y: 210, scale: 0.93 }, { x: -172, y: 150 }),
    areas: names.map(area(own)),
    results,
    above: [above],
    banker: { x: 0, y: 135 },
    win: { sign: winSign(0.7), places: [-310, 310].map((x) => ({ x, y: -34 })) },
    tools: (ui) => [roundButton('gold', 'plus', { taps: handler(ui, 'onBuyClick') })],
    foot: foot(own),
    seats,
    heads: {
      seats: 4,
      more: betsOf,
      also: [GameEvent.S2C_AB_SHOW, CompositeGameEvent.GAME_RECONNECT],
    },
  });
};
