import { handler, script } from '#engine';
import {
  color,
  everywhere,
  flyingCoin,
  group,
  lang,
  picture,
  pill,
  pressable,
  row,
  tablePurse,
  text,
} from '#kit';
import { RoundWin } from '#src/Game/client/component/RoundWin';
import { cup, petals } from '../../../prefab_composite/ludo/parts/victory';
import { PURSE } from '../../game/table/corners';

/** What a winner sees before the scores; a tap leads on to them. */
export function roundWin() {
  const ui = new RoundWin();
  const Amount = text('money', '', { size: 92, weight: 800, outline: { color: color.onGold, width: 8 } });
  const coin = { width: 74, height: 80, active: false };
  const Rupee = picture('chip/rupee', coin).node;
  const Coin = picture('chip/coin', coin).node;
  const Prize = group(
    'Prize',
    {},
    Object.assign(cup(), { y: 96, scale: 1.25 }),
    pill('title', lang('RUMMY_WON'), { y: -82, scale: 1.2 }),
    row({ y: -190, gap: 14 }, Rupee, Coin, Amount),
  );
  const purse = tablePurse(PURSE);
  const Purse = group('Landing', { ...PURSE, x: PURSE.x - 72 });
  const Glow = flyingCoin().light;
  const node = group(
    'RoundWin',
    { ...everywhere(), active: false },
    // on top of the window's veil: nothing at the table shines through
    picture('white/dot', { ...everywhere(), color: color.night, opacity: 216 }),
    petals(),
    Prize,
    purse.node,
    Purse,
    Glow,
  );
  pressable(node, handler(ui, 'end'), {}).key = 'Escape';
  return script(node, ui, {
    Prize,
    Amount,
    Rupee,
    Coin,
    Money: purse.money,
    Practice: purse.practice,
    Purse,
    Glow,
  });
}
