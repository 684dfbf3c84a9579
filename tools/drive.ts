import { openClient } from './client';

/** Plays the packaged client as a newcomer does, and again as somebody who comes back. */
const client = await openClient();
try {
  const player = await client.start();
  await player.press('Toggle');
  await player.press('Play as Guest');
  await player.scene('Lobby');
  await player.see('Rummy');
  console.log('a guest reaches the lobby');

  await player.page.reload();
  await player.scene('Lobby');
  console.log('the second start goes straight there');

  if (player.crashes.length) throw new Error(player.crashes.join('\n'));
  console.log('no error was thrown on the way');
} finally {
  await client.close();
}
