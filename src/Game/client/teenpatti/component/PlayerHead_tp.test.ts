import { beforeEach, expect, it, vi } from 'vitest';
import head from '#assets/resources/prefab_tp/component/PlayerHead_tp.prefab';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { DROPPED, HAS_DROPPED, LOST, OPEN, PLAYS, WATCHES, WON } from '#src/Game/client/global/rounds';
import { updateSettings } from '#src/Game/client/model/lobbySet';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import * as Platform from '#src/Game/platform/Platform';
import { emptyLobby } from '#src/headless/emptyLobby';
import { advance } from '#src/headless/testing';
import { BLIND, CHAAL, COMPARES, SEEN } from '../model/states';
import { UserData } from '../model/TeenPattiStruct';
import type { PlayerHead_tp } from './PlayerHead_tp';

const [OWN, OTHER] = [true, false];
const OUT_OF_TIME = 4;

let seat: PlayerHead_tp;
beforeEach(async () => {
  const lobby = await emptyLobby({ isCash: false });
  seat = head();
  lobby.ui.add(seat.node);
});

/** What the marks say of the player. */
function marks(): string[] {
  const { Waitting, Packed, PackedLabel, SeenNode, State, StateLabel } = seat;
  const said = { Waitting, [String(PackedLabel.text)]: Packed, SeenNode };
  const names = Object.entries(said).flatMap(([name, node]) => (node.active ? [name] : []));
  return State.active ? [...names, String(StateLabel.text)] : names;
}

it.each([
  ['stakes blind', OTHER, [PLAYS, BLIND, OPEN], ['Blind(Gold 20)'], 0.95],
  ['has looked', OTHER, [PLAYS, SEEN, OPEN], ['SeenNode', 'Seen(Gold 20)'], 0.95],
  ['follows', OTHER, [PLAYS, CHAAL, OPEN], ['SeenNode', 'Chaal(Gold 20)'], 0.95],
  ['follows', OWN, [PLAYS, CHAAL, OPEN], [], 0.95],
  ['has lost a show', OTHER, [PLAYS, COMPARES, LOST], ['Lost'], 0.8],
  ['has lost a show', OWN, [PLAYS, COMPARES, LOST], [], 1],
  ['has won a show', OTHER, [PLAYS, COMPARES, WON], [], 0.95],
  ['has packed', OWN, [HAS_DROPPED, CHAAL, DROPPED], ['Packed'], 0.8],
  ['is out of the deal', OTHER, [OUT_OF_TIME, CHAAL, LOST], ['Lost'], 0.8],
  ['watches', OTHER, [WATCHES, 0, OPEN], ['Waitting'], 0.8],
])('shows that a player %s (own head: %s)', (_, isOwn, [state, tp_state, res], expected, scale) => {
  seat.isSelfHead = isOwn;
  seat.Head.scale = 1;
  seat.refresh(new UserData({ uid: 1, state, tp_state, res, fee: 20 }));
  advance(0.5);
  expect([marks(), seat.HeadFrame.active]).toEqual([expected, !seat.Packed.active]);
  expect(seat.Head.scale).toBeCloseTo(scale);
});

it("warns in the last seconds of the player's own turn only", () => {
  const felt: number[] = [];
  const heard: number[] = [];
  let left = 20;
  updateSettings({ isPlayVibration: true });
  vi.spyOn(Platform, 'vibrator').mockImplementation(() => void felt.push(left));
  vi.spyOn(AudioHelper.prototype, 'playEffect').mockImplementation((path) => {
    if (path === SoundPath.rummy_five_seconds) heard.push(left);
  });
  for (const isOwn of [OWN, OTHER]) {
    seat.isSelfHead = isOwn;
    left = 20;
    seat.startCountDown(20);
    seat.startCountDown(5);
    for (left--; left >= 0; left--) advance(1);
  }
  expect([felt, heard]).toEqual([
    [7, 3],
    [5, 4, 3, 2, 1],
  ]);
});
