import { build } from 'vite';
import { gameOf } from '#src/Game/client/global/games';
import { games } from '../../standin/betting/games';
import { type Client, openClient } from '../client';
import { TRIAL } from '../deployment';
import { callIn, openPages } from '../pages';
import { leftovers } from './leak';
import { messagesPerSecond } from './messages';
import { lobbyRest, memoryAfterGames, secondStart } from './phone';
import { bettingFrame, download, flightFrame, lobbyReturn, pattiFrame, startLoad, tableFrame } from './play';
import { sortTime } from './sortHand';

const { plain, wrapped } = await messagesPerSecond();
report('messages', plain, '/s');
report('wrapped-messages', wrapped, '/s');
report('sort-hand', sortTime(), 'ms');

const pages = await openPages();
const page = await pages.blank();
report('frame-ratio', await callIn<number>(page, '/tools/bench/frame.page.ts', 'frameRatio'), 'x');
await pages.close();

await build({ mode: 'development', logLevel: 'warn' });
await withClient(TRIAL, async (client) => {
  const { all, script } = await startLoad(client);
  report('start-bytes', all, 'KB');
  report('start-script', script, 'KB');
  report('download-blast', await download(client, 'RedBlack'), 'KB');
  report('download-seven-up-down', await download(client, '7Up7Down'), 'KB');
  report('lobby-return', await lobbyReturn(client), 'ms');
  report('second-start', await secondStart(client), 'requests');
  report('lobby-rest', await lobbyRest(client), '%');
});
await withClient(null, async (client) => {
  report('table-frame', await tableFrame(client), 'ms');
  report('patti-frame', await pattiFrame(client), 'ms');
  for (const [cls, { options }] of games) {
    const tile = gameOf(cls)?.tile?.name ?? '';
    report(`betting-frame-${tile}`, await bettingFrame(client, tile, options.length), 'ms');
  }
  report('flight-frame', await flightFrame(client), 'ms');
  report('memory', await memoryAfterGames(client), 'MB');
  const left = await leftovers(client);
  report(
    'scene-leak',
    Object.values(left).reduce((sum, n) => sum + Math.max(0, n), 0),
    'things',
  );
});

async function withClient(dist: string | null, measure: (client: Client) => Promise<void>): Promise<void> {
  const client = await openClient(dist, { allFrames: true });
  try {
    await measure(client);
  } finally {
    await client.close();
  }
}

function report(name: string, figure: number, unit: string): void {
  console.log(name, Number(figure.toPrecision(3)), unit);
}
