import {
  type Button,
  handler,
  type Node,
  type Part,
  ScrollView,
  SkeletonPlayer,
  script,
  type Timelines,
  view,
} from '#engine';
import {
  bottomBar,
  color,
  group,
  head,
  headFrame,
  lang,
  picture,
  pill,
  progressBar,
  redDot,
  roundButton,
  shortcut,
  type Text,
  text,
} from '#kit';
import { deployment } from '#src/deployment';
import { redDotBadge } from '#src/Game/client/component/redDotBadge';
import { RedDotKey } from '#src/Game/client/global/enum/game/Game';
import { DoubleLoseManager } from '#src/Game/client/logic/active/DoubleLoseManager';
import type { LobbyView } from '#src/Game/client/logic/ui/Lobby/LobbyView';
import { ARROW, MARGIN, PITCH } from '#src/Game/client/logic/ui/Lobby/ShortcutBar';
import { TheCharitsManager } from '#src/Game/client/logic/ui/TheCharits/TheCharitsManager';

// The bar across the foot of the lobby: offers, rewards and records. The first place is that of the VIP page.

/** The chest shakes when it can be opened. */
const chest: Timelines = {
  XiangZi_1: { length: 1, tracks: {} },
  XiangZi_2: {
    length: 2.4,
    tracks: { sp: { angle: { 0: 0, 0.1: -7, 0.2: 7, 0.3: -5, 0.4: 5, 0.5: 0, 2.4: 0 } } },
  },
};

export function vipButton(ui: LobbyView) {
  const VIPRedDot = dot();
  const place = { name: 'VIPButton', left: MARGIN, bottom: 4 };
  const button = shortcut(
    'props/crown',
    'VIP',
    { ...place, taps: handler(ui, 'onNewVipClicked') },
    VIPRedDot,
  );
  return { VIPButton: button.node, VIPRedDot };
}

export function shortcuts(ui: LobbyView) {
  const one = (
    name: string,
    path: string,
    title: Text,
    taps: Parameters<typeof handler<LobbyView>>[1],
    ...parts: Part[]
  ): Button => shortcut(`props/${path}`, title, { name, taps: handler(ui, taps) }, ...parts);
  /** A button that stays hidden until its model, an answer or the build switches it on. */
  const hidden = (...made: Parameters<typeof one>): Button => {
    const button = one(...made);
    button.node.active = false;
    return button;
  };
  const GiftRedDot = dot();
  const WheelRedDot = dot();
  const SevenDaysRedDot = dot();
  const WeekRedDot = dot();
  const LoseBackRedDot = dot();

  const signIn = one(
    'SigninButton',
    'calendar',
    lang('QIANDAO_BTN'),
    'onSignInClicked',
    badge(RedDotKey.SignIn),
  );
  const wheel = hidden('TurnTableButton', 'wheel', lang('LOBBY_WHEEL'), 'onTurnTableClicked', WheelRedDot);
  const sevenDays = hidden(
    'SevenDaysTaskButton',
    'tasks',
    lang('LOBBY_7DAYS'),
    'on7DaysTaskClick',
    SevenDaysRedDot,
  );
  const week = weekTasks(ui, WeekRedDot);
  const refer = one('ReferButton', 'refer', lang('LOBBY_REFER'), 'onReferClicked');
  const coupons = one(
    'CouponsButton',
    'month',
    lang('MONTHCARD_BTN_NAME'),
    'onMonthCardClicked',
    badge(RedDotKey.MonthCard),
  );
  const loseBack = hidden(
    'LoseBackButton',
    'cashback',
    lang('LOBBY_CASHBACK'),
    'onLoseBackClick',
    LoseBackRedDot,
  );

  const BonusTitle = pill('gold', '', { name: 'Title', y: 34, active: false });
  const BonusTime = clock('time');
  const bonus = one('BonusButton', 'bag', lang('DE_BONUS'), 'onBonusRewardClicked', BonusTitle, BonusTime);
  const BrokeTime = clock('Time');
  const broke = hidden('BrokeButton', 'heart', lang('LOBBY_RESCUE'), 'onBrokeClicked', BrokeTime);
  const GiftTime = clock('lab_time');
  const gift = hidden(
    'NewPlayerGiftButton',
    'gift',
    lang('LOBBY_GIFT'),
    'onNewPlayerGiftClick',
    GiftTime,
    GiftRedDot,
  );
  const double = offer('DoubleCharge', 'x2', lang('LOBBY_DOUBLE'));
  const free = offer('FreeLoseCharge', 'umbrella', lang('LOBBY_SECOND_CHANCE'));

  const kyc = one('Kyc', 'shield', lang('DOC_KYC'), 'kycClick');
  const payment = hidden('Payment', 'bag', lang('LOBBY_PAYMENT'), 'onAddCashClick');
  const records = hidden('WaterBillButton', 'receipt', lang('LOBBY_RECORDS'), 'onWaterBillClicked');
  kyc.node.active = deployment.kycService !== '';

  const ranking = rankingEntry();
  const LayoutBR = group(
    'LayoutBR',
    { height: 98 },
    broke,
    double,
    free,
    gift,
    bonus,
    signIn,
    wheel,
    sevenDays,
    week.button,
    loseBack,
    refer,
    coupons,
    ranking.button,
    records,
    kyc,
    payment,
  );
  script(LayoutBR, ranking.manager, ranking.bindings);
  const left = MARGIN + PITCH;
  const scroll = group(
    'ScrollBR',
    { left, right: ARROW, width: view.width - left - ARROW, height: 98, clip: 'box' },
    LayoutBR,
  );
  const ScrollBR = scroll.attach(ScrollView, { content: LayoutBR, horizontal: true, vertical: false });
  const way = roundButton('gold', 'right', {
    name: 'WayNode',
    right: 20,
    width: 44,
    taps: handler(ui, 'onBtnBottomRightMove'),
  });

  return {
    bar: bottomBar(ScrollBR, way),
    bindings: {
      ScrollBR,
      LayoutBR,
      WayNode: way.node,
      BonusButton: bonus.node,
      BonusTitle,
      BonusTime,
      BrokeButton: broke.node,
      BrokeTime: BrokeTime.label,
      DoubleCharge: double.node,
      FreeLoseCharge: free.node,
      CouponsButton: coupons.node,
      NewPlayerGiftButton: gift.node,
      GiftRedDot,
      GiftTime,
      TurnTableButton: wheel,
      WheelRedDot,
      SevenDaysTaskButton: sevenDays.node,
      SevenDaysRedDot,
      ...week.bindings,
      LoseBackButton: loseBack.node,
      LoseBackRedDot,
      SigninButton: signIn.node,
      ReferButton: refer.node,
      WaterBillButton: records.node,
    },
  };
}

const dot = (): Node => redDot({ x: 26, y: 38 });
const badge = (key: string): Part => redDotBadge([key], { x: 26, y: 34 });
/** A clock over the foot of the button's picture. */
const clock = (name: string) => pill('clock', '', { name, y: -8 });

function weekTasks(ui: LobbyView, WeekRedDot: Node) {
  const figure = picture('props/chest', { name: 'sp', y: 18, width: 70, height: 70 });
  const box = group('Chest', {}, figure);
  const WeekChest = box.attach(SkeletonPlayer, { animations: chest });
  const WeekProgress = progressBar(0, { name: 'progress', y: -9, width: 84, height: 24 });
  const WeekNumber = text('caption', '', {
    name: 'num',
    y: -8,
    width: 74,
    lines: 1,
    weight: 700,
    color: color.main,
    outline: { color: color.night, width: 2 },
  });
  const button = shortcut(
    '',
    lang('LOBBY_TASKS'),
    { name: 'WeekTaskButton', active: false, taps: handler(ui, 'onWeekTaskClick') },
    box,
    WeekProgress,
    WeekNumber,
    WeekRedDot,
  );
  return {
    button,
    bindings: { WeekTaskButton: button.node, WeekRedDot, WeekNumber, WeekProgress, WeekChest },
  };
}

/** The manager asks for the offer and counts down to its end. */
function offer(name: 'DoubleCharge' | 'FreeLoseCharge', path: string, title: Text): Button {
  const manager = new DoubleLoseManager();
  const time = clock('time');
  const isDouble = name === 'DoubleCharge';
  const taps = handler(manager, isDouble ? 'onClickDoubleCharge' : 'onClickFreeLoseCharge');
  const button = shortcut(`props/${path}`, title, { name, active: false, taps }, time);
  script(
    button,
    manager,
    isDouble
      ? { DoubleChargeButton: button.node, DoubleChargeTime: time.label }
      : { FreeLoseChargeButton: button.node, FreeLoseChargeTime: time.label },
  );
  return button;
}

/** The frames of VIP levels are made for heads of this size. */
const HEAD = 80;

/** The way to the contest, which shows who leads. */
function rankingEntry() {
  const manager = new TheCharitsManager();
  const RedDot = dot();
  const Heads = [-20, 20].map((x, place) => {
    const at = { x, y: 15, scale: 36 / HEAD, active: false };
    const picture = head(HEAD, { name: 'HeadImage' });
    const size = { width: HEAD, height: HEAD };
    return group(
      `head${place}`,
      { ...at, ...size },
      group('Mask', {}, picture),
      headFrame(HEAD, { name: 'Border' }),
    );
  });
  const button = shortcut(
    '',
    lang('LOBBY_RANKING'),
    { name: 'TheCharits', taps: handler(manager, 'onClick') },
    ...Heads,
    RedDot,
  );
  return { button, manager, bindings: { RedDot, Heads } };
}
