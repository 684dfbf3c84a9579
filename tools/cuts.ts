import { parseArgs } from 'node:util';
import { betting, bettingMoments } from './cuts/betting';
import { blast, blastMoments } from './cuts/blast';
import {
  ABSENCES,
  CUTS,
  type Hands,
  type Moment,
  type Move,
  tryAbsence,
  tryCut,
  tryReturn,
} from './cuts/driver';
import { fast, fastMoments } from './cuts/fast';
import { ludo, ludoMoments } from './cuts/ludo';
import { ANSWERS, money, tryAnswer } from './cuts/money';
import { rummy, rummyMoments } from './cuts/rummy';
import { teenPatti, teenPattiMoments } from './cuts/teenPatti';

interface Game {
  readonly moves: Readonly<Record<string, Move>>;
  readonly moments: Readonly<Record<string, Moment>>;
}
/** To be extended for each new game. */
const games: Readonly<Record<string, Game>> = {
  rummy: { moves: rummy, moments: rummyMoments },
  teenPatti: { moves: teenPatti, moments: teenPattiMoments },
  betting: { moves: betting, moments: bettingMoments },
  blast: { moves: blast, moments: blastMoments },
  fast: { moves: fast, moments: fastMoments },
  ludo: { moves: ludo, moments: ludoMoments },
};

// npm run cuts -- [--headless] [part of a name ...]
// Makes every move with the line cut in every way, and leaves the app in every phase: in Chromium, or without a browser.
// Without one, it also taps every button that moves money, with every kind of trouble for the answer.
const { values: flags, positionals: wanted } = parseArgs({
  args: process.argv.slice(3),
  allowPositionals: true,
  options: { headless: { type: 'boolean' } },
});
const { openHands } = await (flags.headless ? import('./cuts/headless') : import('./cuts/browser'));
const report = console.log;
// the client runs in this process and writes to the same console
if (flags.headless) console.log = () => {};
/** How many players at a time; without a browser only one, since a process can run only one client. */
const TOGETHER = flags.headless ? 1 : 3;

type Attempt = readonly [name: string, make: (hands: Hands) => Promise<readonly string[]>];
const attempts = Object.entries(games).flatMap(([game, { moves, moments }]): Attempt[] => [
  ...Object.entries(moves).flatMap(([name, move]) =>
    CUTS.filter((cut) => cut !== move.without).map(
      (cut): Attempt => [`${game}: ${name}, cut ${cut}`, (hands) => tryCut(hands, move, cut)],
    ),
  ),
  ...Object.entries(moments).flatMap(([name, moment]) =>
    ABSENCES.map(
      (seconds): Attempt => [
        `${game}: ${name}, away for ${seconds} s`,
        (hands) => tryAbsence(hands, moment, seconds),
      ],
    ),
  ),
  ...Object.entries(moments).flatMap(([name, moment]): Attempt[] => {
    const { isOwnTurn } = moment;
    if (!isOwnTurn) return [];
    return [[`${game}: ${name}, away until their turn`, (hands) => tryReturn(hands, moment, isOwnTurn)]];
  }),
]);
// these need the balances that the client shows, which can only be read without a browser
if (flags.headless) {
  for (const [name, purchase] of Object.entries(money))
    for (const answer of ANSWERS)
      attempts.push([`money: ${name}, answer ${answer}`, (hands) => tryAnswer(hands, purchase, answer)]);
}
const work = attempts.filter(([name]) => wanted.every((part) => name.includes(part))).values();

await Promise.all(
  Array.from({ length: TOGETHER }, async () => {
    for (const [name, make] of work) {
      const wrong = await attempt(make);
      report(`${wrong.length > 0 ? 'WRONG' : 'right'} ${name}`);
      for (const line of wrong) report(`  ${line}`);
      if (wrong.length > 0) process.exitCode = 1;
    }
  }),
);

async function attempt(make: Attempt[1]): Promise<readonly string[]> {
  const hands = await openHands();
  try {
    return await make(hands);
  } catch (error) {
    return [String(error)];
  } finally {
    await hands.close();
  }
}
