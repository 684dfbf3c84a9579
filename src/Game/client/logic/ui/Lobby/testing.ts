import { packaged } from '#assets/index';
import { assets, type HttpRequest, node, scenes } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { reveal } from '#tools/eyes';
import { LobbyModel } from '../../../model/LobbyModel';
import { updateWallet } from '../../../model/wallet';
import { LobbyView } from './LobbyView';

type Row = Readonly<Record<string, unknown>> & { readonly cls: number };

export interface OpenLobby extends EmptyLobby {
  readonly view: LobbyView;
}
interface LobbyOptions {
  readonly isCash?: boolean;
  /** The catalogue of rooms. */
  readonly rooms?: readonly Row[];
  readonly total?: number;
  /** The answers of the wallet service, by action. */
  readonly answers?: Readonly<Record<string, object>>;
  /** Called before the lobby opens. */
  readonly prepare?: (lobby: EmptyLobby) => void;
}

const CLOSED = { code: 200, data: { status: 'close' } };

/** Opens the lobby. The service answers only what the test says, and screens without a prefab are empty. */
export async function openLobby(options: LobbyOptions = {}): Promise<OpenLobby> {
  const { isCash = true, rooms = [], total = 1000, answers = {}, prepare } = options;
  const lobby = await emptyLobby({ isCash });
  assets.use({ ...packaged, prefab: async (path) => (await packaged.prefab(path)) ?? (() => node(path)) });
  lobby.device.http.answer = ({ url }: HttpRequest) => {
    const [action = ''] = url.replace('https://wallet/', '').split('?');
    return { noviceGift: CLOSED, ...answers }[action] ?? { code: -1 };
  };
  LobbyModel.Instance.Init();
  updateWallet({ total, gold: total });
  listRooms(rooms);
  prepare?.(lobby);
  UIHelper.Instance.addLayer(UIPath.LobbyView);
  await settled();
  // two turns: some requests wait for the lobby, others for the answers to those
  for (let turn = 0; turn < 2; turn++) {
    advance(0.1);
    await settled();
  }
  lobby.sent.length = 0;
  lobby.tips.length = 0;
  return { ...lobby, view: shown(lobby, LobbyView) };
}

/** Sends the catalogue of rooms, as the service does when asked for it. */
export function listRooms(rooms: readonly Row[]): void {
  const g: Record<number, Row[]> = {};
  for (const room of rooms) (g[room.cls] ??= []).push({ rtype: `${room.cls}_1`, currency: 1, ...room });
  EventHelper.Instance.Net.emit('S2C_Lobby_get_game_list', { g });
}

/** Taps a game's tile, as a player does: scrolls until it is in sight first. */
export function tapTile(name: string): void {
  reveal(scenes.stage, name);
  const tile = scenes.stage.names().get(name);
  if (!tile) throw new Error(`no tile "${name}"`);
  tap(tile);
}
