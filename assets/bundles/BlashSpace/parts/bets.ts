import {
  type Button,
  handler,
  type Label,
  type Node,
  type Part,
  type Point,
  type Sprite,
  script,
} from '#engine';
import {
  type At,
  button,
  color,
  divider,
  type Glyph,
  glyph,
  labelOf,
  lang,
  picture,
  roundButton,
  row,
  tab,
  text,
  toggle,
  waitingEye,
} from '#kit';
import { BlastBetPanel } from '#src/Game/Composite/BlastSpace/BlastBetPanel';
import type { BlastSpace } from '#src/Game/Composite/BlastSpace/BlastSpace';
import { numericField } from '#src/Game/client/component/numericField';

const WIDTH = 268;
const LEFT = -WIDTH / 2;

interface Countdown {
  readonly BetReady: Node;
  readonly Time: Label;
  readonly Ring: Sprite;
}

/** The panel at the right: when to leave, how much to bet, and the main button. */
export function bets(Rocket: BlastSpace, TotalBanlance: Label, countdown: Countdown): Node {
  const panel = new BlastBetPanel();
  const exit = exitRow(panel);
  const amount = amountRow(panel);
  const main = mainButton(panel);
  const IncomeLabel = figure(105, 'left');
  const WinRateLabel = figure(105, 'right');
  const root = picture(
    'blast/panel',
    { name: 'Bets', right: 24, y: -32, width: 300, height: 592 },
    caption('row', 'BLAST_AUTO_RUN', 258, 'left'),
    ...exit.nodes,
    caption('caption', 'BLAST_INCOME', 132, 'left'),
    caption('caption', 'BLAST_CHANCE', 132, 'right'),
    IncomeLabel,
    WinRateLabel,
    divider({ y: 75, width: WIDTH }),
    caption('row', 'BLAST_BET', 26, 'left'),
    ...amount.nodes,
    ...main.nodes,
  );
  return script(root, panel, {
    ...exit.parts,
    ...amount.parts,
    ...main.parts,
    ...countdown,
    Rocket,
    TotalBanlance,
    IncomeLabel,
    WinRateLabel,
    NormalColor: color.mute,
    AutoColor: color.money,
  }).node;
}

function caption(style: 'row' | 'caption', id: string, y: number, align: 'left' | 'right'): Label {
  const x = align === 'left' ? LEFT : -LEFT;
  return text(style, lang(id), { x, y, width: 130, lines: 1, align, weight: style === 'row' ? 700 : 600 });
}
function figure(y: number, align: 'left' | 'right'): Label {
  const x = align === 'left' ? LEFT : -LEFT;
  return text('amount', '', { x, y, width: 132, lines: 1, align, weight: 700, color: color.money });
}

/** The multiple at which the player leaves without a tap. */
function exitRow(panel: BlastBetPanel) {
  const y = 194;
  const step = (sign: Glyph, x: number, taps: 'onSubClicked' | 'onAddClicked'): Button =>
    roundButton('blue', sign, { x, y, width: 56, taps: handler(panel, taps) });
  const AutoToggle = toggle({ x: 95, y: 258, taps: handler(panel, 'onAutoToggleClicked') });
  const RateInput = field('2', { y, width: 136, height: 60 }, 3, handler(panel, 'onRateInputEnd'));
  Object.assign(RateInput.TEXT_LABEL, { size: 30, align: 'center' });
  RateInput.node.add(text('label', 'x', { x: 50, y: -3, color: color.mute }).node);
  const veil = { y, width: 276, height: 70, color: color.well, opacity: 175 };
  const BlockInputPanel = picture('white/round', { name: 'Veil', ...veil }).node;
  return {
    nodes: [
      AutoToggle,
      step('minus', -106, 'onSubClicked'),
      RateInput,
      step('plus', 106, 'onAddClicked'),
      BlockInputPanel,
    ],
    parts: { AutoToggle, RateInput, BlockInputPanel },
  };
}

function amountRow(panel: BlastBetPanel) {
  const BetInput = field('200', { x: 33, y: 26, width: 202, height: 56 }, 5, handler(panel, 'onBetInputEnd'));
  BetInput.TEXT_LABEL.size = 28;
  Object.assign(BetInput.TEXT_LABEL.node, { x: -48, width: 136 });
  BetInput.node.add(picture('chip/rupee', { x: -74, scale: 0.7 }).node);
  const places: readonly Point[] = [-43, -105].flatMap((y) => [-69, 69].map((x) => ({ x, y })));
  const BetAmountGear = places.map((place, index) =>
    tab('', { ...place, width: 130, height: 54, taps: handler(panel, 'onBetGearClicked', String(index)) }),
  );
  return {
    nodes: [BetInput, ...BetAmountGear],
    parts: { BetInput, BetAmountGear, GearLabels: BetAmountGear.map(labelOf) },
  };
}

function field(start: string, at: At, maxLength: number, ended: ReturnType<typeof handler>) {
  const made = numericField('', { ...at, maxLength, ended });
  made.TEXT_LABEL.text = start;
  return made;
}

/** What the player can do now, or is waiting for. */
function mainButton(panel: BlastBetPanel) {
  const place = { y: -226, width: WIDTH, height: 96 };
  const gold = (title: string, taps: 'onBetClicked' | 'onRunClicked', sign?: Glyph): Button =>
    button('gold', title ? lang(title) : '', { ...place, size: 38, glyph: sign, taps: handler(panel, taps) });
  const BetButton = gold('BLAST_BET', 'onBetClicked');
  const RunButton = gold('', 'onRunClicked', 'run');
  const placed = state('ui/button-teal-tall', place, glyph('check', 36), '');
  const tick = glyph('check', 40, { color: color.win });
  const left = state('ui/field', place, tick, 'BLAST_LEFT');
  const waiting = state('ui/field', place, waitingEye({ scale: 0.5, width: 64 }), 'BLAST_NEXT');
  return {
    nodes: [BetButton, RunButton, placed, left, waiting],
    parts: {
      BetButton: BetButton.node,
      RunButton: RunButton.node,
      RunButtonLabel: labelOf(RunButton),
      BetEnd: placed,
      BetEndLabel: labelOf(placed),
      BetProgress: left,
      BetWaitting: waiting,
    },
  };
}

function state(path: string, place: At, sign: Part, title: string): Node {
  const words = text('number', title ? lang(title) : '', { maxWidth: 180 });
  return picture(path, { name: 'State', ...place }, row({ gap: 10 }, sign, words)).node;
}
