import { handler, type Label, type Part, script } from '#engine';
import { color, lang, list, panel, picture, popUp, space, type Text, text } from '#kit';
import { CompositeHelp } from '#src/Game/Composite/Common/UI/CompositeHelp';
import type { BettingGame } from '#src/Game/Composite/Common/Utils/BettingGame';

const WIDTH = 800;
const BADGE = 34;

/** The rules of a game, step by step, below an example. */
export function rulesWindow(
  name: string,
  game: Pick<BettingGame, 'rules'>,
  example: Part,
  steps: readonly Text[],
) {
  const help = new CompositeHelp();
  const rows = list({ y: -26, width: WIDTH, height: 440, gap: space.rows * 2 }, example, ...steps.map(step));
  const box = panel(
    'own',
    { width: 900, height: 580, title: lang('BET_RULES'), close: handler(help, 'onCloseClicked') },
    rows,
  );
  return script(popUp(name, {}, box), help, { game });
}

function step(content: Text, index: number): Label {
  const number = text('number', `${index + 1}`, { size: 20, color: color.money });
  const badge = picture('betting/pill', { x: -30, top: 2, width: BADGE, height: BADGE }, number);
  const body = text('body', content, { width: WIDTH - 70, align: 'left', x: 60 - WIDTH / 2 });
  body.node.add(badge.node);
  return body;
}
