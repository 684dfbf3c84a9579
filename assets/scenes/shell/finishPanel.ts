import { type Handler, handler } from '#engine';
import { button, column, group, lang, panel, picture, popUp, row, text } from '#kit';
import type { ShellTable } from '#src/Shell/Script/Common/ShellTable';
import { cup, petals } from '../../resources/prefab_composite/ludo/parts/victory';

/** The panel at the end of a game, to play on or to leave; all hands stay in sight. */
export function finishPanel(ui: ShellTable) {
  const FinishText = text('heading', '', { width: 400, lines: 1 });
  const FinishCoins = text('money', '', { maxWidth: 200 });
  const coin = picture('chip/coin', { width: 38, height: 38 });
  const taps = (method: 'clickContinue' | 'clickExit'): Handler => handler(ui, method);
  const FinishFeast = group(
    'Feast',
    { active: false },
    petals(),
    Object.assign(cup(), { y: 292, scale: 0.86 }),
  );
  const FinishNode = popUp(
    'FinishNode',
    { active: false, clear: true },
    FinishFeast,
    panel(
      'own',
      { y: 153, width: 470, height: 194 },
      column({ y: 36, gap: -10 }, FinishText, row({ gap: 8, height: 40, active: false }, coin, FinishCoins)),
      row(
        { y: -48, gap: 30 },
        button('blue', lang('SHELL_EXIT'), { taps: taps('clickExit'), key: 'Escape' }),
        button('gold', lang('SHELL_CONTINUE'), { taps: taps('clickContinue'), key: 'Enter' }),
      ),
    ),
  );
  return { FinishNode, FinishText, FinishFeast, FinishCoins };
}
