import { vi } from 'vitest';
import { endRun } from '#src/engine/restart';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { updateLobby } from '#src/Game/client/model/lobby';
import { updateUser } from '#src/Game/client/model/user';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { NetHelper } from '#src/Game/fromework/net/NetHelper';
import { SocketState } from '#src/Game/fromework/net/NetWebSocket';
import { useHeadless } from '#src/headless/testing';
import {
  BetChipEvent,
  ChipGeneratorEvent,
  CompositeGameEvent,
  CompositeUIEvent,
  OddsEvent,
  UserEvent,
} from './CompositeEvent';
import type { BettingProxy } from './CompositeProxy';

export const ME = 7;
export const ROOM = 501;

const groups = [GameEvent, UserEvent, BetChipEvent, ChipGeneratorEvent, OddsEvent, CompositeUIEvent];

/** A betting room without a screen. `sent` collects its requests. */
export function listen(line: { readonly Instance: BettingProxy }) {
  endRun();
  useHeadless();
  updateUser({ uid: ME, token: 'secret' });
  updateLobby({ roomID: ROOM });
  const sent: unknown[] = [];
  vi.spyOn(NetHelper.Instance, 'getConnectState').mockReturnValue(SocketState.OPEN);
  vi.spyOn(NetHelper.Instance, 'send').mockImplementation(({ f, d }) => void sent.push([f, d]));
  const heard: unknown[][] = [];
  for (const event of new Set([...groups, CompositeGameEvent].flatMap((group) => Object.values(group)))) {
    const note = ({ detail }: { detail?: unknown }) =>
      heard.push(detail === undefined ? [event] : [event, detail]);
    EventHelper.Instance.Global.bind(event, note);
  }
  line.Instance.Init();
  /** Plays a message of the service, and returns what the views heard of it, in order. */
  const say = (action: string, data: object = {}) => {
    EventHelper.Instance.Net.emit(`S2C_Room_${action}`, { rid: ROOM, ...data });
    return heard.splice(0);
  };
  return { say, sent };
}
