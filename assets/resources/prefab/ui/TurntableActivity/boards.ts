import { handler, type Part, script } from '#engine';
import { button, color, lang, list, picture, progressBar, roundButton, row, type Text, text } from '#kit';
import { SeasonTask } from '#src/Game/client/logic/ui/TurntableActivity/SeasonTask';
import type { TurntableActivity } from '#src/Game/client/logic/ui/TurntableActivity/TurntableActivity';
import { WinnerList } from '#src/Game/client/logic/ui/TurntableActivity/WinnerList';

// The boards beside the ring: tasks at the left, winners at the right.

const board = (x: number, ...parts: readonly Part[]): Part =>
  picture('season/board', { x, y: -6, width: 296, height: 548 }, ...parts);
const X = 468;

// ---- tasks

interface Look {
  readonly icon: string;
  readonly title: Text;
  readonly name: string;
  readonly target: number;
  readonly isEndless?: boolean;
  readonly help?: 'onShowDepositTips' | 'onShowBetTIps';
}
const looks: readonly Look[] = [
  {
    icon: 'chip/rupee',
    title: lang('SEASON_DEPOSIT'),
    name: 'de',
    target: 100,
    isEndless: true,
    help: 'onShowDepositTips',
  },
  { icon: 'props/calendar', title: lang('SEASON_SIGN_IN'), name: 'si', target: 1 },
  { icon: 'props/crown', title: lang('SEASON_WINS'), name: 'wi', target: 20 },
  { icon: 'prizes/coins', title: lang('SEASON_BETS'), name: 'be', target: 100, help: 'onShowBetTIps' },
];

export function taskBoard(ui: TurntableActivity) {
  const lab_all = text('number', '', { size: 32, weight: 800, color: color.money });
  const haveNum = picture('white/pill', { x: 88, y: 236, width: 76, height: 48, color: 0x160830 }, lab_all);
  const Tasks = looks.map((look, i) => task(ui, look, 145 - 116 * i));
  const title = text('row', lang('SEASON_CHANCES'), { x: -124, y: 236, align: 'left', maxWidth: 160 });
  return { tasks: board(-X, title, haveNum, ...Tasks), lab_all, haveNum: haveNum.node, Tasks };
}

function task(ui: TurntableActivity, look: Look, y: number): SeasonTask {
  const { icon, title, name, target, isEndless = false, help } = look;
  const taps = handler(ui, 'onReceiveClick', name);
  const side = { x: 80, y: -20, width: 88, height: 50, size: 22, taps };
  const Go = button('teal', lang('TASK_GO'), side).node;
  const Claim = Object.assign(button('teal', lang('REWARD_CLAIM'), side).node, { active: false });
  const Claimed = picture('props/tick', { x: 80, y: -20, active: false }).node;
  const Icon = picture(icon, { x: -100, y: 16, width: 58, height: 58 }).node;
  const Progress = text('caption', '', { x: -62, y: -2, align: 'left', color: color.money, maxWidth: 96 });
  const Bar = progressBar(0, { x: -52, y: -30, width: 138, height: 14 });
  const heading = row(
    { x: -62, y: 28, anchorX: 0, gap: 10, height: 30 },
    text('label', title, { maxWidth: help ? 130 : 180, weight: 700 }),
    ...(help ? [roundButton('blue', 'help', { width: 32, taps: handler(ui, help) })] : []),
  );
  const Back = picture(
    'season/row',
    { y, width: 272, height: 106 },
    picture('white/circle', { x: -100, y: 16, width: 54, height: 54, color: 0x1c0d40 }),
    Icon,
    heading,
    Progress,
    Bar,
    Go,
    Claim,
    Claimed,
  );
  return script(Back, SeasonTask, {
    Back,
    Icon,
    Progress,
    Bar,
    Go,
    Claim,
    Claimed,
    target,
    isEndless,
  });
}

// ---- winners

const WIDTH = 262;

export function winnerBoard() {
  const List = list({ x: -4, y: -30, width: WIDTH, height: 466, gap: 6 });
  const title = text('row', lang('SEASON_WINNERS'), { y: 236, maxWidth: 240 });
  const Winners = script(board(X, title, List), WinnerList, {
    List,
    node_item: winner(),
    Colors: [0x2a1560, 0x34207a, 0x7d1650],
  });
  return { Winners };
}

const winner = () =>
  picture(
    'white/round',
    { width: WIDTH, height: 46 },
    text('label', '', { x: 18 - WIDTH / 2, align: 'left', size: 20, maxWidth: 130 }),
    text('number', '', { x: WIDTH / 2 - 16, align: 'right', size: 24, weight: 800, color: color.money }),
  ).node;
