import { openHands } from './cuts/headless';
import { rummyMoments } from './cuts/rummy';
import { teenPattiMoments } from './cuts/teenPatti';

const which = process.argv[3] === 'rummy' ? rummyMoments['own turn'] : teenPattiMoments['own turn'];
const lines: string[] = [];
const report = console.log;
console.log = (...a) =>
  void lines.push(
    a
      .map((x) => (typeof x === 'string' ? x : JSON.stringify(x)))
      .join(' ')
      .slice(0, 300),
  );
console.error = console.log;
const hands = await openHands();
await which!.reach(hands);
await hands.pass(1);
lines.length = 0;
await hands.leave(360);
lines.push('---- back');
await hands.pass(4);
for (const l of lines.slice(-60)) report(l);
await hands.close();
