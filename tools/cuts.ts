import { betting } from './cuts/betting';
import { blast } from './cuts/blast';
import { openHands } from './cuts/browser';
import { CUTS, type Cut, type Move, tryCut } from './cuts/driver';
import { ludo } from './cuts/ludo';
import { rummy } from './cuts/rummy';
import { teenPatti } from './cuts/teenPatti';

/** The moves of each game, by name. A new game adds its own. */
const games: Readonly<Record<string, Readonly<Record<string, Move>>>> = {
  rummy,
  teenPatti,
  betting,
  blast,
  ludo,
};

/** Players at a time. */
const TOGETHER = 3;

// Makes the moves whose names hold the text given, or all of them, in Chromium, with the line cut in every way.
const [, , , wanted = ''] = process.argv;
const work = Object.entries(games)
  .flatMap(([game, moves]) =>
    Object.entries(moves).map(([name, move]) => [`${game}: ${name}`, move] as const),
  )
  .filter(([name]) => name.includes(wanted))
  .flatMap(([name, move]) =>
    CUTS.filter((cut) => cut !== move.without).map((cut) => ({ name: `${name}, cut ${cut}`, move, cut })),
  )
  .values();

await Promise.all(
  Array.from({ length: TOGETHER }, async () => {
    for (const { name, move, cut } of work) {
      const wrong = await attempt(move, cut);
      console.log(`${wrong.length > 0 ? 'WRONG' : 'right'} ${name}`);
      for (const line of wrong) console.log(`  ${line}`);
      if (wrong.length > 0) process.exitCode = 1;
    }
  }),
);

async function attempt(move: Move, cut: Cut): Promise<readonly string[]> {
  const hands = await openHands();
  try {
    return await tryCut(hands, move, cut);
  } catch (error) {
    return [String(error)];
  } finally {
    await hands.close();
  }
}
