import { group, lang, picture, text } from '#kit';
import { teenPattiWar } from '#src/Game/Composite/TeenPattiWar/Script/teenPattiWar';
import { rulesWindow } from '../../../../resources/prefab_composite/common/rules';

/** The lowest hand first. */
const hands: readonly (readonly [name: string, title: string])[] = [
  ['high', 'TP_HIGH_CARD'],
  ['pair', 'TP_PAIR'],
  ['color', 'TP_COLOR'],
  ['sequence', 'TP_SEQUENCE'],
  ['pure', 'TP_PURE_SEQUENCE'],
  ['trail', 'TP_TRAIL'],
];
const STEP = 128;

export default () => {
  const ranking = hands.map(([name, title], i) =>
    group(
      title,
      { x: STEP * (i - (hands.length - 1) / 2) },
      picture(`hands/${name}`, { y: 22 }),
      text('label', lang(title), { y: -40, width: STEP - 12, lines: 1, size: 18 }),
    ),
  );
  return rulesWindow(
    'TpWarHelp',
    teenPattiWar,
    group('Hands', { height: 130 }, ...ranking),
    ['WAR_RULE_1', 'WAR_RULE_2', 'WAR_RULE_3'].map(lang),
  );
};
