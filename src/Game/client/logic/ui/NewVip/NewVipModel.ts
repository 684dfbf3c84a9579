import {
  assets,
  type Node,
  onRestart,
  type Point,
  Prefab,
  type Size,
  Sprite,
  SpriteFrame,
  scenes,
} from '#engine';
import { say } from '#src/Game/client/global/say';
import { EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { calling } from '../../../global/calling';
import { UIPath } from '../../../global/enum/game/Const';
import { LobbyEvent, VIPEvent } from '../../../global/enum/game/Event';
import { S2C } from '../../../global/enum/net/S2C';
import { games } from '../../../global/games';
import { openInTurn } from '../../../global/openInTurn';
import { onceLobbyIsFree } from '../../../global/overLobby';
import { byNumber, toRecord, toRecords } from '../../../model/common/record';
import { user } from '../../../model/user';
import type { QuestionAction } from '../../../model/wallet/questions';
import { ask, moveMoney, type Reply } from '../../../model/wallet/service';
import { Gift, Upgrade, VipInfo, VipLevel, WpInfo } from './records';
import type { VipUpgrade } from './VipUpgrade';

// The VIP programme: fifteen levels, each with benefits, prizes and a frame around the player's picture.

/** The error code if the programme is closed for this player. */
const NO_VIP = 1028;

interface VipState {
  /** What each level brings; undefined until the lobby has opened once. */
  VipConfig: Readonly<Record<number, VipLevel>> | undefined;
  VipInfo: VipInfo;
  WpInfo: WpInfo;
  GiftList: readonly Gift[];
  /** Whether a new level is announced at once. If not, and at tables, the last one is kept for later. */
  isCanShow: boolean;
  vipUpgradeData: Upgrade | undefined;
}
const start = (): VipState => ({
  VipConfig: undefined,
  VipInfo: new VipInfo(),
  WpInfo: new WpInfo(),
  GiftList: [],
  isCanShow: true,
  vipUpgradeData: undefined,
});
export const state = start();
onRestart(() => Object.assign(state, start()));

/** Called whenever the lobby opens, which then asks the service for everything again. */
export function VipDataInit(): void {
  state.VipConfig = { 1: new VipLevel() };
  state.VipInfo = new VipInfo();
  state.WpInfo = new WpInfo();
}

// ---- the service

export function getVipConfig(done?: () => void): void {
  const take = ({ data }: Reply) => {
    state.VipConfig = Object.fromEntries(byNumber(data).map(([level, row]) => [level, new VipLevel(row)]));
    done?.();
  };
  ask('getVipConfigList', { uid: user.uid }, take, noteRefusal);
}
/** If the service refuses, `done` gets the error code. */
export function getVipInfo(done?: (code?: unknown) => void): void {
  const take = ({ data }: Reply) => {
    state.VipInfo = new VipInfo(toRecord(data));
    console.log('VipInfo', state.VipInfo);
    done?.();
  };
  ask('getUserVipInfo', { uid: user.uid }, take, (code) => {
    noteRefusal(code);
    done?.(code);
  });
}
export function getUserWp(done?: () => void): void {
  const take = ({ data }: Reply) => {
    state.WpInfo = new WpInfo(data);
    const { status, current_level: level } = state.WpInfo;
    Object.assign(state.VipInfo, { status, level });
    done?.();
  };
  ask('getUserWp', { uid: user.uid }, take, (code) => {
    noteRefusal(code);
    done?.();
  });
}
export function updateUserLastLoginTime(): void {
  send('updateLastLoginTime');
}
/** `type`: "1" for the prize of reaching the level, "2" for the weekly one. */
export function receiveReward(level: string, type: string, done?: () => void, refused?: () => void): void {
  const received = () => {
    const kind = type === '1' ? 'upgrade' : 'week';
    state.VipInfo[kind] = state.VipInfo[kind].filter((waiting) => String(waiting) !== level);
    done?.();
    tell(VIPEvent.VIP_UPGRADE_GET_REWARDS);
  };
  claim('acceptPrize', { level, type }, received, refused);
}
/** Claims prizes of a level, and tells the player once, on any screen, that they have come. */
export function claimPrizes(level: number, ...types: readonly string[]): void {
  // a player who claims a prize knows of the level, which needs no announcement any more
  if (state.vipUpgradeData?.level === level) state.vipUpgradeData = undefined;
  let isTold = false;
  const refresh = () => getVipInfo(() => tell(LobbyEvent.LOBBY_UPDATE_FRAME));
  const received = () => {
    if (!isTold) say('VIP_REWARDS_RECEIVED');
    isTold = true;
    tell(LobbyEvent.LOBBY_UPDATE_FRAME);
    refresh();
  };
  for (const type of types) receiveReward(String(level), type, received, refresh);
}
/** "1" shows the frame. */
export function setHeadFrameStatus(status: string, done?: () => void): void {
  send('setUserAvatarFrameStatus', { status }, () => {
    state.VipInfo.avatar_frame_status = status !== '0';
    tell(LobbyEvent.LOBBY_UPDATE_FRAME);
    done?.();
  });
}
export function setHeadFrame(frame: string, done?: () => void): void {
  send('setAvatarFrame', { avatar_frame_id: frame }, () => {
    state.VipInfo.avatar_frame_id = Number(frame);
    done?.();
  });
}
/** Whether tables announce the player. */
export function setUserJoinShowStatus(status: string | number, done?: () => void): void {
  send('setUserJoinShowStatus', { status }, () => {
    state.VipInfo.join_show_status = String(status) === '1';
    done?.();
  });
}
export function findGiftList(done?: (gifts: readonly Gift[]) => void): void {
  ask('findGiftList', { uid: user.uid }, ({ data }) => {
    state.GiftList = toRecords(data, Gift);
    done?.(state.GiftList);
  });
}
export function withdrawPrize2WalletFromPot(done?: () => void, refused?: () => void): void {
  const received = () => {
    state.VipInfo.pot_info.prize_num = 0;
    done?.();
  };
  claim('withdrawPrize2WalletFromPot', {}, received, refused);
}

function send(action: QuestionAction, data: object = {}, done?: () => void): void {
  ask(action, { uid: user.uid, ...data }, done, noteRefusal);
}

/** `refused` is also called when no answer comes. */
function claim(
  action: 'acceptPrize' | 'withdrawPrize2WalletFromPot',
  data: object,
  done?: () => void,
  refused?: () => void,
): void {
  moveMoney(action, { uid: user.uid, ...data }, (outcome) => {
    if (outcome.kind === 'done') done?.();
    else refused?.();
  });
}

/** If the programme is closed for the player, the lobby hides its button. */
function noteRefusal(code?: number): void {
  if (code === NO_VIP) tell(LobbyEvent.LOBBY_UPDATE_VIP_BTN_STATUS);
}

// ---- upgrades and banners

/** Begins to listen for new levels. Further calls change nothing. */
export function addVipUpgradeEvent(): void {
  EventHelper.Instance.Net.bind(S2C.GAME.VIP_UPGRADE, onUpgrade);
}

function onUpgrade({ detail }: BusEvent): void {
  const upgrade = new Upgrade(detail);
  if (upgrade.uid !== user.uid) return;
  if (state.VipConfig?.[upgrade.level ?? 1]) showUpgrade(upgrade);
  else getVipConfig(() => showUpgrade(upgrade));
}

function showUpgrade(upgrade: Upgrade): void {
  const onLoaded = calling<VipUpgrade>('init', upgrade);
  if (state.isCanShow && !isAtTable()) openInTurn({ path: UIPath.VipUpgrade, onLoaded, news: upgrade.level });
  else state.vipUpgradeData = upgrade;
}

/** Called by the VIP page, which shows the level itself: new levels are announced after it has closed. */
export function holdUpgrades(): void {
  state.isCanShow = false;
}
export function releaseUpgrades(): void {
  const { vipUpgradeData } = state;
  state.isCanShow = true;
  state.vipUpgradeData = undefined;
  if (vipUpgradeData) showUpgrade(vipUpgradeData);
}

/** Called once the lobby knows the levels: announces one that the player has reached at a table. */
export function showUpgradeOfTable(): void {
  const lobby = scenes.current;
  const isWaiting = () => lobby === scenes.current && state.vipUpgradeData !== undefined;
  if (isWaiting())
    assets.resources.load(UIPath.VipUpgrade, Prefab, () => onceLobbyIsFree(isWaiting, releaseUpgrades));
}
const isAtTable = (): boolean => games.some(({ scene }) => scene === scenes.current.name);

/** Adds the banner that announces VIPs as they come to the table. `rid` is the id of its room. */
export function addVipBroadcast(parent: Node | null, rid: number, at?: Point, done?: () => void): void {
  if (!parent?.isValid) return;
  assets.resources.load(UIPath.VipBroadcast, Prefab, (_, prefab) => {
    if (!prefab || !parent.isValid) return;
    const banner = prefab.instantiate();
    if (at) Object.assign(banner, { x: at.x, y: at.y });
    parent.add(banner);
    for (const component of banner.components) Object.assign(component, { rid });
    done?.();
  });
}

// ---- frames around heads

/** How much larger a frame is than the head, from a certain level on. */
const WINGS: readonly { readonly from: number; readonly width: number; readonly height: number }[] = [
  { from: 14, width: 21, height: 17 },
  { from: 9, width: 12, height: 21 },
  { from: 0, width: 7, height: 7 },
];

/** Draws the frame of a level, by default the player's own, around a head of this size. */
export function updatePlayerAvatarFrame(head: Size, frame: Node, level?: number | string): void {
  const shown = level === undefined ? ownLevel() : Number(level) || 1;
  const path = `prefab/ui/NewVip/res/AvatarFrame/${shown}`;
  assets.resources.load(path, SpriteFrame, (error, picture) => {
    if (error) {
      console.log(`no avatar frame for level ${shown}`);
      return;
    }
    const sprite = frame.isValid ? frame.get(Sprite) : null;
    if (!sprite) return;
    const wings = WINGS.find(({ from }) => shown >= from);
    sprite.fit = 'own';
    sprite.frame = picture;
    frame.width = head.width + (wings?.width ?? 0);
    frame.height = head.height + (wings?.height ?? 0);
  });
}

/** The player's level. Without the programme, or with the frame switched off, it is 1: a plain ring. */
function ownLevel(): number {
  const { level, status, avatar_frame_status } = state.VipInfo;
  return (status && avatar_frame_status && level) || 1;
}
