import { openClient, type Player } from './client';

// node tools/run.mjs tools/drive.ts [folder]: plays the package that lies there as players do.
const [, , , dist = 'dist'] = process.argv;
const client = await openClient(dist);
try {
  await playRummy(await newcomer());
  await playAndarBahar(await newcomer());
  const patient = await newcomer();
  await patient.fetched('AndarBahar');
  await playAndarBahar(patient);
  if (dist === 'dist') await playOffline(await client.start('?country=310'));
} finally {
  await client.close();
}

async function newcomer(): Promise<Player> {
  const player = await client.start();
  await player.press('Toggle');
  await player.press('Play as Guest');
  await player.scene('Lobby');
  console.log('a guest reaches the lobby');
  return player;
}

async function playRummy(player: Player): Promise<void> {
  await player.press('Rummy');
  await player.press('PRACTICE');
  await player.press('PLAY');
  await player.see('OpenDeck');
  console.log('cards are dealt at a rummy table');
  await player.page.reload();
  await player.see('OpenDeck');
  console.log('the second start goes straight back there');
  end(player);
}

async function playAndarBahar(player: Player): Promise<void> {
  await player.openGame('AndarBahar');
  await player.see('Area0');
  console.log('a betting table opens');
  await player.press('glyph/back');
  await player.scene('Lobby');
  end(player);
}

async function playOffline(player: Player): Promise<void> {
  await player.press('5 HANDS');
  await player.see('Arrow');
  console.log('an offline game opens');
  end(player);
}

function end({ crashes }: Player): void {
  if (crashes.length) throw new Error(crashes.join('\n'));
  console.log('no error was thrown on the way');
}
