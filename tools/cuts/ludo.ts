import { PLAYS, TURNS } from '#src/Game/client/global/rounds';
import { GOAL, type Tokens, YARD } from '#src/Game/Ludo/moves';
import { LudoRoom } from '../../standin/ludo/LudoRoom';
import { Step, type Table } from '../../standin/ludo/table';
import { type Step as Doing, type Hands, inTurn, type Moment, type Move, press } from './driver';

function roomOf({ service, player }: Hands): LudoRoom {
  const [room] = service.world.rooms.all(player);
  if (!(room instanceof LudoRoom)) throw new Error('the player sits at no table of Ludo');
  return room;
}

const until =
  (holds: (table: Table, hands: Hands) => boolean): Doing =>
  (hands) =>
    hands.until(() => holds(roomOf(hands).table, hands));
const rest: Doing = (hands) => hands.pass(1.5);

const sit: Doing = inTurn(press('Ludo', 'PLAY'), (hands) => hands.until(() => hands.player.rooms.size > 0));
const game: Doing = inTurn(
  sit,
  until(({ state }) => state === TURNS),
);

const isOwnTurn = (hands: Hands): boolean => {
  const { current, step } = roomOf(hands).table;
  return current?.player === hands.player && current.state === PLAYS && step === Step.ROLL;
};

/** Waits for the player's turn, then places everybody's tokens and sets what the player will roll. */
const turn = (points: readonly number[], own: Partial<Tokens> = {}, others: Partial<Tokens> = {}): Doing =>
  inTurn(
    game,
    (hands) => hands.until(() => isOwnTurn(hands)),
    async (hands) => {
      const { commands, table } = roomOf(hands);
      for (const { uid, player } of table.seats) commands.place?.({ uid, tokens: player ? own : others });
      commands.rolls?.({ points: [...points, 2, 3, 2, 3, 2, 3] });
    },
    rest,
  );
const rolled = (...start: Parameters<typeof turn>): Doing => inTurn(turn(...start), press('kuang'), rest);
const choose = press('chess_down');

const hurry: Doing = async (hands) => roomOf(hands).hurry();
/** The next roll ends the game. */
const last: Partial<Tokens> = { A: GOAL, B: GOAL, C: GOAL, D: GOAL - 4 };

/** Every request that a player of Ludo can cause, and the one that the table makes for the player. */
export const ludo: Readonly<Record<string, Move>> = {
  'see the first rolls': { reach: game, make: press() },

  'roll in vain': { reach: turn([3]), make: press('kuang') },
  'roll a six': { reach: turn([6]), make: press('kuang') },
  'leave the yard': { reach: rolled([6]), make: choose },
  'walk on': { reach: rolled([4], { A: 10, B: 20 }), make: choose },
  'hit another': { reach: rolled([4], { A: 10 }, { A: 1, B: 40, C: YARD, D: YARD }), make: choose },
  'come home': { reach: rolled([4], { A: GOAL - 4 }), make: choose },
  // the service then plays for the player, and may have won when it is stopped, but not yet told the result
  win: { reach: rolled([4], last), make: choose, ends: 'CONTINUE', without: 'unheard' },
  'play again': {
    reach: inTurn(rolled([4], last), choose, (hands) => hands.pass(2)),
    make: press('CONTINUE'),
  },

  surrender: { reach: turn([3]), make: press('Surrender', 'Confirm') },
  'take over again': { reach: inTurn(turn([3]), hurry, rest), make: press('AI_UI') },
  leave: { reach: turn([3]), make: press('Menu_Menu_Icon', 'LeaveNode', 'Confirm') },
  'switch tables': { reach: turn([3]), make: press('Menu_Menu_Icon', 'SwitchNode', 'Confirm') },
};

/** Every phase of a game. */
export const ludoMoments: Readonly<Record<string, Moment>> = {
  'before the game': { reach: sit, isOwnTurn },
  'first rolls': { reach: game, isOwnTurn },
  'own roll': { reach: turn([3]) },
  'own choice': { reach: rolled([4], { A: 10, B: 20 }) },
  'own walk': { reach: inTurn(rolled([4], { A: 10, B: 20 }), choose) },
  result: { reach: inTurn(rolled([4], last), choose), ends: 'CONTINUE' },
};
