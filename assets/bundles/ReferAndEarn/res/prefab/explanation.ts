import { handler, type Node } from '#engine';
import { color, group, lang, panel, picture, popUp, text } from '#kit';
import type { ReferAndEarn } from '#src/Game/client/logic/ui/ReferAndEarn/ReferAndEarn';

/** How refer and earn works, step by step. */
export const explanation = (ui: ReferAndEarn): Node =>
  popUp(
    'ReferExplain',
    {},
    panel(
      'form',
      { name: 'AlertPanel', title: lang('REFER_HELP_TITLE'), close: handler(ui, 'onCloseExplainClick') },
      ...[1, 2, 3, 4].map((step) =>
        group(
          'step',
          { y: 232 - 98 * step },
          picture(
            'ui/round-gold',
            { x: -308, width: 50, height: 50 },
            text('button', String(step), { color: color.onGold }),
          ),
          text('label', lang(`REFER_HELP_${step}`), { x: -260, width: 580, lines: 3, align: 'left' }),
        ),
      ),
    ),
  );
