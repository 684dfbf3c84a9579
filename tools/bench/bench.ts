import { callIn, openPages } from '../pages';
import { sortTime } from './sortHand';

report('sort-hand', sortTime(), 'ms');

const pages = await openPages();
try {
  const page = await pages.blank();
  const times = await callIn<{ engine: number; direct: number }>(
    page,
    '/tools/bench/frame.page.ts',
    'frameTimes',
  );
  console.error(times);
  report('frame-ratio', times.engine / times.direct, 'x');
} finally {
  await pages.close();
}

function report(name: string, figure: number, unit: string): void {
  console.log(name, Number(figure.toPrecision(3)), unit);
}
