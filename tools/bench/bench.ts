import { callIn, openPages } from '../pages';
import { sortTime } from './sortHand';

report('sort-hand', sortTime(), 'ms');

const pages = await openPages();
try {
  const page = await pages.blank();
  report('frame-ratio', await callIn<number>(page, '/tools/bench/frame.page.ts', 'frameRatio'), 'x');
} finally {
  await pages.close();
}

function report(name: string, figure: number, unit: string): void {
  console.log(name, Number(figure.toPrecision(3)), unit);
}
