import { ArmatureDisplay, type Button, FOREVER, type Node, type Seconds } from '#engine';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { GameUIEvent, LobbyEvent } from '../../../global/enum/game/Event';
import { GameType, PlayType } from '../../../global/enum/game/Game';
import { showDownTip } from '../../../global/enum/game/UIUtils';
import { LobbyModel } from '../../../model/LobbyModel';
import type { LobbyView } from './LobbyView';
import { sayComingSoon } from './opening';

// One button a game: some open a room list, the others join at once, if their bundle is on the phone.

/** Games with a room list. */
const FAMILIES: Readonly<Partial<Record<PlayType, GameType>>> = {
  [PlayType.RUMMY_POINTS]: GameType.Rummy,
  [PlayType.TP_3PATTI]: GameType.TeenPatti,
  [PlayType.TP_AK47]: GameType.TeenPatti,
  [PlayType.TP_JOKER]: GameType.Game_joker,
  [PlayType.LUDO_GAME]: GameType.Game_LuDo,
  [PlayType.LUDO_GAME_FAST]: GameType.Game_LuDo_Fast,
};

const LOADERS: Readonly<Partial<Record<PlayType, () => ResLoader>>> = {
  [PlayType.GAME_ANDARBAHAR]: () => ResLoader.AndarBahar,
  [PlayType.GAME_LUCKYDICE]: () => ResLoader.LuckGame,
  [PlayType.GAME_7UP7DOWN]: () => ResLoader.LuckGame,
  [PlayType.GAME_DRAGON_VS_TIGER]: () => ResLoader.DTGame,
  [PlayType.GAME_TEEN_PATTI_WAR]: () => ResLoader.TpWar,
  [PlayType.GAME_BLAST_SPACE]: () => ResLoader.BlashSpace,
  [PlayType.GAME_SLOT]: () => ResLoader.SlotGame,
  [PlayType.GAME_SLOT_777]: () => ResLoader.ThreeSlotLoader,
  [PlayType.GAME_RB_FAST]: () => ResLoader.RBFastLoader,
  [PlayType.GAME_LOTO_FAST]: () => ResLoader.DozoZoduLoader,
  [PlayType.GAME_TRADITION_AB]: () => ResLoader.TraditionAndarBahar,
};
/** Their windows open over the lobby, which is covered until then. */
const WINDOWS: readonly PlayType[] = [PlayType.GAME_SLOT_777, PlayType.GAME_RB_FAST, PlayType.GAME_LOTO_FAST];

/** When the service takes longer, a list opens with the rooms that are known. */
const LONGEST_WAIT: Seconds = 1;

/** Whether the service offers rooms shows on the buttons. */
export function refreshPlayButton(this: LobbyView): void {
  const buttons: readonly (readonly [Node, PlayType])[] = [
    [this.PlayRummy, PlayType.RUMMY_POINTS],
    [this.Play3Patti, PlayType.TP_3PATTI],
    [this.PlayRedBlack, PlayType.GAME_RB_FAST],
    [this.PlayTraditionAB, PlayType.GAME_TRADITION_AB],
    [this.PlayAndarBahar, PlayType.GAME_ANDARBAHAR],
    [this.PlayLuckyDice, PlayType.GAME_LUCKYDICE],
    [this.PlayDragonTiger, PlayType.GAME_DRAGON_VS_TIGER],
    [this.Play7Up7Down, PlayType.GAME_7UP7DOWN],
    [this.PlayJoker, PlayType.TP_JOKER],
  ];
  for (const [button, cls] of buttons) {
    const figure = button.active && button.child('Background')?.get(ArmatureDisplay);
    if (!figure) continue;
    figure.armature = 'Armature';
    figure.play(hasRooms(cls) ? 'animation_lobby' : 'animation_close', FOREVER);
  }
}

/** Without a button, as from a task, nothing is fetched: the confirmed join does that. */
export function onPlayClicked(this: LobbyView, button: Button | null, cls: string): void {
  const type = Object.values(PlayType).find((known) => String(known) === cls);
  if (type === undefined || !hasRooms(type)) {
    sayComingSoon();
    return;
  }
  const family = FAMILIES[type];
  if (family !== undefined) {
    this.openPlayList(family, type);
    return;
  }
  const [play] = LobbyModel.Instance.getGamePlayByCls(type);
  if (!play) console.log(`Can not find play:${type}`);
  else if (button) this.playLoad(type, play.rtype, button.node);
  else join(play.rtype);
}

/** A bundle that was never on the phone is only fetched: the player taps again. */
export function playLoad(this: LobbyView, cls: PlayType, rtype: string, button: Node): void {
  const loader = LOADERS[cls]?.();
  if (!loader) return;
  if (!ResLoader.isFetched(loader.getBundleName())) {
    showDownTip(button, loader);
    return;
  }
  if (WINDOWS.includes(cls)) this.showWaiting(true);
  loader.loadBundle((bundle) => {
    if (!this.isValid || !bundle) return;
    if (cls === PlayType.GAME_TRADITION_AB) this.openPlayList(GameType.Game_Tradition_AB, cls);
    else join(rtype);
  });
}

/** With a class, its rooms are asked for first. A hidden list joins by itself. */
export function openPlayList(this: LobbyView, family: GameType, cls?: PlayType, hidden = false): void {
  this._curOpenGameType = cls === undefined ? null : family;
  this._curOpenGameCls = cls ?? null;
  const { PlayList } = this;
  PlayList.node.opacity = hidden ? 0 : 255;
  if (cls === undefined) {
    PlayList.node.active = true;
    PlayList.refreshData(family);
    return;
  }
  LobbyModel.Instance.sendGetGames(cls);
  this.unschedule(openKnownRooms);
  this.scheduleOnce(openKnownRooms, LONGEST_WAIT);
}
const openKnownRooms = (): void => tell(LobbyEvent.LOBBY_OPEN_ROOM_LIST);

export function closePlayList(this: LobbyView): void {
  this.PlayList.node.active = false;
}

function hasRooms(cls: PlayType): boolean {
  const isRummy = cls >= PlayType.RUMMY_POINTS && cls <= PlayType.RUMMY_DEALS;
  return isRummy ? LobbyModel.Instance.checkRummy() : LobbyModel.Instance.checkGamePlay(cls);
}

function join(rtype: string): void {
  tell(GameUIEvent.LOBBY_CASH_JOIN, rtype);
}
