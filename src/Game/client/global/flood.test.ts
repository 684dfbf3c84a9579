import { expect, it, vi } from 'vitest';
import { Waiting } from '#src/Game/client/component/pop/Waiting';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { Global } from '#src/Game/client/global/Global';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { Common } from '#src/Game/client/model/CommonModel';
import { updateLobby } from '#src/Game/client/model/lobby';
import { emptyLobby } from '#src/headless/emptyLobby';
import { seeded } from '#src/headless/ports';
import { advance, settled } from '#src/headless/testing';
import { HearBeat } from '../../fromework/net/HearBeat';
import { NetHelper } from '../../fromework/net/NetHelper';

const random = seeded(1);
const below = (n: number) => Math.floor(random() * n);
const oneOf = <T>(list: readonly T[]): T => list[below(list.length)]!;

const ROOM = 7;
const MESSAGES = Object.values(S2C).flatMap((group) =>
  typeof group === 'string' ? group : Object.values(group),
);
const FIELDS = [
  ...[new Common.RoomData(), new Common.UserData(), new Common.OptData()].flatMap((row) => Object.keys(row)),
  ...'1 2 10 card card_data currency_data data declear_data hand list opt_data order_card plays r_cls'.split(
    ' ',
  ),
  ...'record room_data score_window split_data stime sync_card user_card_data user_data'.split(' '),
];

/** A random value of any kind that JSON can hold, with field names that the client reads. */
function anything(depth: number): unknown {
  const kind = depth > 0 ? below(4) : 0;
  if (kind === 0) return oneOf([null, 0, 1, -1, 0.5, 1e9, '', 'x', '7', true, false]);
  const parts = Array.from({ length: below(8) }, () => anything(depth - 1));
  return kind === 1 ? parts : Object.fromEntries(parts.map((part) => [oneOf(FIELDS), part]));
}

it('survives 10,000 malformed, cut off or repeated messages, and stops waiting after each', async () => {
  for (const kind of ['error', 'warn'] as const) vi.spyOn(console, kind).mockReturnValue();
  const { device, top } = await emptyLobby();
  Global.Instance.initModel();
  HearBeat.Instance.intervalTime = 15_000;
  NetHelper.Instance.WebSocketUrl = 'ws://game';
  NetHelper.Instance.connect();
  await settled();
  const socket = device.sockets.last;
  socket.accept();
  const indicator = top.getBelow(Waiting);

  let text = '';
  for (let n = 0; n < 10_000; n++) {
    const [, m, ...f] = oneOf(MESSAGES).split('_');
    const d = below(10) ? { ...Object(anything(4)), rid: ROOM } : anything(4);
    if (below(10)) text = JSON.stringify({ m, f: f.join('_'), d });
    // some messages move the player to another room
    updateLobby({ roomID: ROOM });
    PopHelper.Instance.showWaiting(0, 'Connecting...');
    socket.receive(below(20) ? text : text.slice(0, below(text.length)));
    if (indicator?.node.active !== false) throw new Error(`still waiting after ${text}`);
    if (n % 100 === 0) advance(1 / 60);
  }
  expect([NetHelper.Instance.getConnectState(), device.sockets.opened.length]).toEqual([1, 1]);
});
