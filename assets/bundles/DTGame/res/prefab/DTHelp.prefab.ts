import { group, lang, text } from '#kit';
import { dragonTiger } from '#src/Game/Composite/DragonVSTiger/Script/dragonTiger';
import type { CardCode } from '#src/Game/client/global/cards';
import card from '../../../../resources/prefab_composite/common/CompositeCard.prefab';
import { rulesWindow } from '../../../../resources/prefab_composite/common/rules';

const SCALE = 0.62;
/** The dragon's king beats the tiger's nine. */
const sides: readonly (readonly [string, number, CardCode])[] = [
  ['DT_DRAGON', -110, 61],
  ['DT_TIGER', 110, 41],
];

export default () => {
  const hands = sides.map(([title, x, code], side) => {
    const face = card();
    face.init(code, true);
    face.showTranslucentMask(side > 0);
    Object.assign(face.node, { y: -12, scale: SCALE });
    return group(title, { x }, text('label', lang(title), { y: 64 }), face);
  });
  return rulesWindow(
    'DTHelp',
    dragonTiger,
    group('Example', { height: 156 }, ...hands),
    ['DT_RULE_1', 'DT_RULE_2', 'DT_RULE_3'].map(lang),
  );
};
