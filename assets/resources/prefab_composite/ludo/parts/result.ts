import type { Button, Handler, Label, Part } from '#engine';
import { button, color, labelOf, lang, panel, picture, popUp, row, text } from '#kit';
import { cup, petals } from './victory';

/** The size of a player's row. */
export const rowSize = { width: 812, height: 84 } as const;
export const ROW_GAP = 8;
/** Where the rows begin. */
export const ROWS_TOP = 218;

/** The end of a game: a row for each player, the way to the lobby, and the way on with its countdown. */
export function resultPanel(name: string, rows: readonly Part[], toLobby?: Handler, goOn?: Handler) {
  const BTN_TO_LOBBY = button('blue', lang('LUDO_LOBBY'), {
    name: 'BTN_TO_LOBBY',
    width: 230,
    height: 66,
    key: 'Escape',
    ...(toLobby && { taps: toLobby }),
  });
  const BTN_CONTINUE = button('gold', lang('LUDO_CONTINUE'), {
    name: 'BTN_CONTINUE',
    width: 290,
    height: 66,
    key: 'Enter',
    ...(goOn && { taps: goOn }),
  });
  const BTN_TIME = secondsOn(BTN_CONTINUE);
  const box = panel(
    'own',
    { width: 880, height: 552, y: -58, title: lang('LUDO_RESULT') },
    ...rows,
    row({ y: -210, gap: 32 }, BTN_TO_LOBBY, BTN_CONTINUE),
  );
  return { root: popUp(name, {}, petals(), cup(), box), BTN_CONTINUE, BTN_TIME, BTN_TO_LOBBY };
}

/** The seconds that are left, on a disc beside the button's caption. */
function secondsOn(button: Button): Label {
  Object.assign(labelOf(button).node, { x: -30, width: 190 });
  const seconds = text('number', '', { name: 'BTN_TIME', size: 24, color: color.gold });
  button.node.add(
    picture('white/circle', { x: 104, width: 40, height: 40, color: color.onGold }, seconds).node,
  );
  return seconds;
}

/** On the winner's row: its gold rim with a crown, and the word. */
export function winnerMarks() {
  const crown = picture('props/crown', { x: 34, width: 50, height: 50 });
  return {
    WinnerIcon: picture('ui/row-picked', { name: 'WinnerIcon', ...rowSize }, crown).node,
    WIN: text('row', lang('LUDO_WINNER'), { name: 'WIN', x: 114, weight: 800, color: color.money }),
  };
}

export const playerName = (x: number): Label =>
  text('row', '', { name: 'User_Name', x, width: 300, lines: 1, align: 'left', weight: 700 });
export const playerScore = (): Label =>
  text('number', '', {
    name: 'User_Source',
    x: 374,
    y: 2,
    width: 190,
    lines: 1,
    align: 'right',
    size: 32,
    weight: 800,
  });
