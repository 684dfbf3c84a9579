import { packaged } from '#assets/index';
import { assets } from '#engine';
import { serveBase } from '#src/Game/client/global/serveBase';
import { GameModel } from '#src/Game/client/model/GameModel';
import { updateLobby } from '#src/Game/client/model/lobby';
import { NetHelper } from '#src/Game/fromework/net/NetHelper';
import { settled, useHeadless } from '../../src/headless/testing';
import { wrap } from '../../standin/wire';

const ROOM = 501;
const COUNT = 50_000;

/** How many messages a second go from the socket into the model of a rummy table; players get them wrapped. */
export async function messagesPerSecond(): Promise<{ plain: number; wrapped: number }> {
  const { log } = console;
  console.log = () => {};
  const device = useHeadless();
  serveBase();
  assets.use(packaged);
  GameModel.Instance.Init();
  updateLobby({ roomID: ROOM });
  NetHelper.Instance.WebSocketUrl = 'ws://game';
  NetHelper.Instance.connect();
  await settled();
  const socket = device.sockets.last;
  socket.accept();
  const messages = Array.from({ length: 20 }, (_, round) => roomMessage(round));
  const perSecond = (texts: readonly string[]): number => {
    for (const text of texts) socket.receive(text);
    const begun = performance.now();
    for (let n = 0; n < COUNT; n++) socket.receive(texts[n % texts.length]!);
    return (COUNT / (performance.now() - begun)) * 1000;
  };

  const plain = perSecond(messages.map((message) => JSON.stringify(message)));
  const wrapped = perSecond(messages.map((message) => JSON.stringify(wrap(message))));
  await settled();
  console.log = log;
  return { plain, wrapped };
}

/** About 2 KB: all that a player learns on coming to a full table. */
function roomMessage(round: number): object {
  const uids = [1, 2, 3, 4, 5, 6].map((n) => 100_000 + n);
  const seats = uids.map((uid, seat) => ({
    uid,
    name: `Player${uid}`,
    head_url: `https://pictures/heads/${uid}.png`,
    sex: seat % 2,
    state: 1,
    protect: 15,
    score: seat * 10,
    tscore: seat * 20 + round,
    res: 0,
    split: 0,
    rejoin: false,
    practice: 10_000,
    draw: true,
    out_round: 0,
    bonus: 0,
    confirm_state: 4,
  }));
  const room = { rid: ROOM, rtype: '1_x', max: 6, base: 0.5, mcard: 13, xcard: 7, fcard: 0, round, bonus: 3 };
  const turn = { curr: round % 6, cstate: 1, state: 5, dl: 1_800_000_000, order: uids, last: [9, 33] };
  return {
    m: 'Room',
    f: 'enter_room',
    d: {
      rid: ROOM,
      uid: uids[0],
      stime: 1_800_000_000,
      room_data: { ...room, ...turn },
      user_data: Object.fromEntries(seats.map((seat) => [seat.uid, seat])),
      user_card_data: { hand: [1, 2, 3, 17, 18, 19, 33, 34, 35, 49, 50, 51, 52], declear: [], auto: 1 },
      currency_data: { 1: 1250, 2: 100, 10: 50 },
    },
  };
}
