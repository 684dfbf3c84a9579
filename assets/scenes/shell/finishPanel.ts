import type { Handler, Part } from '#engine';
import { button, lang, panel, popUp, row } from '#kit';

/** Where the result stands on it. */
export const RESULT = { y: 45, width: 400, lines: 1 } as const;

/** The end of a game, with the way on and the way out; all hands stay in sight. */
export function finishPanel(result: Part, clickContinue: Handler, clickExit: Handler) {
  return popUp(
    'FinishNode',
    { active: false, clear: true },
    panel(
      'own',
      { y: 205, width: 470, height: 230 },
      result,
      row(
        { y: -47, gap: 30 },
        button('blue', lang('SHELL_EXIT'), { taps: clickExit }),
        button('gold', lang('SHELL_CONTINUE'), { taps: clickContinue }),
      ),
    ),
  );
}
