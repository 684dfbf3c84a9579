import { handler, type Node, script } from '#engine';
import { color, column, group, lang, panel, popUp, text } from '#kit';
import type { CardCode } from '#src/Game/client/global/cards';
import { HelpView_tp } from '#src/Game/client/teenpatti/ui/game/HelpView_tp';
import card from '../../component/Card_tp.prefab';

/** An example of each hand, the best first. */
const HANDS: readonly (readonly [name: string, cards: readonly CardCode[]])[] = [
  ['TP_TRAIL', [49, 33, 17]],
  ['TP_PURE_SEQUENCE', [43, 44, 45]],
  ['TP_SEQUENCE', [54, 23, 8]],
  ['TP_COLOR', [45, 41, 36]],
  ['TP_PAIR', [59, 11, 22]],
  ['TP_HIGH_CARD', [49, 41, 21]],
];
const RULES = ['TP_RULE_1', 'TP_RULE_2', 'TP_RULE_3', 'TP_RULE_4', 'TP_RULE_5'];
const JOKER_RULES = ['TP_JOKER_RULE_1', 'TP_JOKER_RULE_2', 'TP_RULE_2', 'TP_RULE_4', 'TP_RULE_5'];

const ROW = 74;
const SCALE = 0.3;
const STEP = 50;

/** Which hands beat which at the left, how it is played at the right. */
export function rules(name: string) {
  const ui = new HelpView_tp();
  const Title = heading('TP_RULES');
  const Title_joker = heading('TP_JOKER_RULES');
  const Content = list(RULES);
  const Content_joker = list(JOKER_RULES);
  const ranking = HANDS.map(([hand, cards], i) => example(hand, cards, i));
  const box = panel(
    'own',
    { width: 1080, height: 596, title: lang('SET_GAME_HELP'), close: handler(ui, 'onCloseClicked') },
    group('Hands', { x: -500, y: 214 }, ...ranking),
    Title,
    Title_joker,
    Content,
    Content_joker,
  );
  return script(popUp(name, {}, box), ui, { Title, Content, Title_joker, Content_joker });
}

const heading = (id: string): Node =>
  text('heading', lang(id), { x: 222, y: 214, width: 560, lines: 1, size: 32, color: color.money }).node;

const list = (ids: readonly string[]): Node =>
  column(
    { x: 222, y: -24, gap: 10 },
    ...ids.map((id) =>
      text('label', lang(id), { x: -280, width: 560, align: 'left', size: 20, weight: 500 }),
    ),
  );

function example(name: string, cards: readonly CardCode[], i: number): Node {
  const shown = cards.map((code, at) => {
    const made = card();
    made.init(code, true);
    return Object.assign(made.node, { x: 28 + at * STEP, y: -32, scale: SCALE });
  });
  const title = text('label', lang(name), { x: 186, width: 210, lines: 1, align: 'left', weight: 700 });
  return group(name, { y: -i * ROW - 30 }, ...shown, title);
}
