import type { Node } from '#engine';
import { group, lang, text } from '#kit';
import { andarBahar } from '#src/Game/Composite/AndarBahar/Script/andarBahar';
import type { CardCode } from '#src/Game/client/global/cards';
import card from '../../../../resources/prefab_composite/common/CompositeCard.prefab';
import { rulesWindow } from '../../../../resources/prefab_composite/common/rules';

const SCALE = 0.62;
/** Bahar wins with the last card. */
const WINNER = 25;
const example: readonly {
  readonly title: string;
  readonly x: number;
  readonly cards: readonly CardCode[];
}[] = [
  { title: 'AB_ANDAR', x: -230, cards: [59, 18] },
  { title: 'AB_OPEN_CARD', x: 0, cards: [41] },
  { title: 'AB_BAHAR', x: 230, cards: [6, WINNER] },
];

export default () => {
  const shown = group('Example', { height: 156 }, ...example.map(heap));
  return rulesWindow(
    'ABHelp',
    andarBahar,
    shown,
    ['AB_RULE_1', 'AB_RULE_2', 'AB_RULE_3', 'AB_RULE_4'].map(lang),
  );
};

function heap({ title, x, cards }: (typeof example)[number]): Node {
  const faces = cards.map((code, i) => {
    const face = card();
    face.init(code, true);
    face.showTranslucentMask(cards.length > 1 && code !== WINNER);
    return Object.assign(face.node, { x: 50 * (i - (cards.length - 1) / 2), y: -12, scale: SCALE });
  });
  return group(title, { x }, text('label', lang(title), { y: 64 }), ...faces);
}
