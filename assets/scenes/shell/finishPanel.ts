import type { Handler, Part } from '#engine';
import { button, lang, panel, popUp, row } from '#kit';

/** The end of a game, with the way on and the way out. */
export function finishPanel(result: Part, clickContinue: Handler, clickExit: Handler) {
  return popUp(
    'FinishNode',
    { active: false },
    panel(
      'alert',
      {},
      result,
      row(
        { y: -93, gap: 30 },
        button('blue', lang('SHELL_EXIT'), { taps: clickExit }),
        button('gold', lang('SHELL_CONTINUE'), { taps: clickContinue }),
      ),
    ),
  );
}
