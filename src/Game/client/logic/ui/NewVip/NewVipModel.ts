import { assets, type Node, onRestart, type Point, Prefab, type Size, Sprite, SpriteFrame } from '#engine';
import { say } from '#src/Game/client/global/say';
import { EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { calling } from '../../../global/calling';
import { UIPath } from '../../../global/enum/game/Const';
import { LobbyEvent, VIPEvent } from '../../../global/enum/game/Event';
import { S2C } from '../../../global/enum/net/S2C';
import { openInTurn } from '../../../global/openInTurn';
import { type Sent, toInteger, toList, toRecord } from '../../../model/common/record';
import { user } from '../../../model/user';
import { getAction, moveMoney, postAction, type Reply } from '../../../model/wallet/service';

// The VIP programme: fifteen levels, each with benefits, prizes and a frame around the player's picture.

const SUCCESS = 200;
/** The programme is closed for this player. */
const NO_VIP = 1028;

interface VipState {
  /** What each level brings; undefined until the lobby has opened once. */
  VipConfig: Sent | undefined;
  VipInfo: Sent | undefined;
  /** The player's points. */
  WpInfo: Sent | undefined;
  GiftList: readonly unknown[];
  /** An upgrade is shown at once; else the last one is kept for later. */
  isCanShow: boolean;
  vipUpgradeData: Sent | undefined;
}
const start: VipState = {
  VipConfig: undefined,
  VipInfo: undefined,
  WpInfo: undefined,
  GiftList: [],
  isCanShow: true,
  vipUpgradeData: undefined,
};
/** As the service sends it: mostly texts, "1" for what is granted. */
export const state: VipState = { ...start };
onRestart(() => Object.assign(state, start));

const defaultLevel = {
  level: '1',
  wp: 0,
  extra_withdraw_status: '0',
  extra_withdraw_num: '0',
  free_withdraw_num_status: '0',
  free_withdraw_num: '0',
  upgrade_prize_status: '0',
  upgrade_prize_type: '4',
  upgrade_prize_num: 0,
  weekly_prize_status: '0',
  weekly_prize_type: '4',
  weekly_prize_num: 0,
  avatar_frame_status: '0',
  join_show_status: '0',
  charges_fee_discount_status: '0',
  charges_fee_discount_percent: '0',
  dedicated_customer_service_status: '0',
  open_vip_price: 100,
};
const defaultInfo = {
  level: '0',
  status: '0',
  avatar_frame_id: '0',
  avatar_frame_status: '0',
  join_show_status: '0',
  extra_withdraw_num_used: '0',
  free_withdraw_num_used: '0',
  dedicated_customer_service_status: '0',
  customer_service: { whatsapp: '0', telegram: '0' },
  isInit: true,
  pot_info: {
    prize_num: 0,
    can_reward_time: 0,
    pot_settle_fee_back_status: 1,
    pot_upgrade_status: 1,
    pot_weekly_status: 1,
    status: 0,
  },
  timestamp: 1695378630,
};

/** Each opening of the lobby begins with these and asks the service anew. */
export function VipDataInit(): void {
  state.VipConfig = { 1: defaultLevel };
  state.VipInfo = defaultInfo;
  state.WpInfo = { current_level: 1, current_wp: 0, upgrade_need_wp: 0, status: 0 };
}

// ---- the service

export function getVipConfig(done?: () => void): void {
  getAction('getVipConfigList', { uid: user.uid }, (reply) => {
    if (isRefused('getVipConfigList', reply)) return;
    state.VipConfig = toRecord(reply.data);
    done?.();
  });
}
/** The callback gets the code of a refusal. */
export function getVipInfo(done?: (code?: unknown) => void): void {
  getAction('getUserVipInfo', { uid: user.uid }, (reply) => {
    if (isRefused('getUserVipInfo', reply)) {
      done?.(reply.code);
      return;
    }
    state.VipInfo = toRecord(reply.data);
    console.log('VipInfo', state.VipInfo);
    done?.();
  });
}
export function getUserWp(done?: () => void): void {
  getAction('getUserWp', { uid: user.uid }, (reply) => {
    if (!isRefused('getUserWp', reply)) {
      const points = toRecord(reply.data);
      state.WpInfo = points;
      changeInfo({ status: String(points.status), level: String(points.current_level) });
    }
    done?.();
  });
}
export function updateUserLastLoginTime(): void {
  send('updateLastLoginTime');
}
/** `type`: "1" for the prize of reaching the level, "2" for the weekly one. */
export function receiveReward(level: string, type: string, done?: () => void, refused?: () => void): void {
  const received = () => {
    done?.();
    tell(VIPEvent.VIP_UPGRADE_GET_REWARDS);
  };
  claim('acceptPrize', { level, type }, received, refused);
}
/** Claims prizes of a level and thanks once, wherever the player is. Then the lobby shows what is left. */
export function claimPrizes(level: number, ...types: readonly string[]): void {
  let isTold = false;
  const refresh = () => getVipInfo(() => tell(LobbyEvent.LOBBY_UPDATE_FRAME));
  const received = () => {
    if (!isTold) say('VIP_REWARDS_RECEIVED');
    isTold = true;
    refresh();
  };
  for (const type of types) receiveReward(String(level), type, received, refresh);
}
/** "1" shows the frame. */
export function setHeadFrameStatus(status: string, done?: () => void): void {
  send('setUserAvatarFrameStatus', { status }, () => {
    changeInfo({ avatar_frame_status: status });
    tell(LobbyEvent.LOBBY_UPDATE_FRAME);
    done?.();
  });
}
export function setHeadFrame(frame: string, done?: () => void): void {
  send('setAvatarFrame', { avatar_frame_id: frame }, () => {
    changeInfo({ avatar_frame_id: frame });
    done?.();
  });
}
/** Whether tables announce the player. */
export function setUserJoinShowStatus(status: string | number, done?: () => void): void {
  send('setUserJoinShowStatus', { status }, () => {
    changeInfo({ join_show_status: String(status) });
    done?.();
  });
}
export function findGiftList(done?: (gifts: readonly unknown[]) => void): void {
  getAction('findGiftList', { uid: user.uid }, (reply) => {
    if (isRefused('findGiftList', reply, false)) return;
    state.GiftList = toList(reply.data);
    done?.(state.GiftList);
  });
}
export function withdrawPrize2WalletFromPot(done?: () => void, refused?: () => void): void {
  claim('withdrawPrize2WalletFromPot', {}, done, refused);
}

function send(action: string, data: object = {}, done?: () => void): void {
  postAction(action, { uid: user.uid, ...data }, (reply) => {
    if (!isRefused(action, reply)) done?.();
  });
}

/** `refused` also when no answer comes. */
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

/** `closes`: the refusal may say that the lobby has no VIP button. */
function isRefused(action: string, { code, msg }: Reply, closes = true): boolean {
  if (code === SUCCESS) return false;
  console.log(`${action} failed, code:${code}`, msg);
  if (closes && code === NO_VIP) {
    tell(LobbyEvent.LOBBY_UPDATE_VIP_BTN_STATUS);
  }
  return true;
}

function changeInfo(changes: Sent): void {
  state.VipInfo = { ...state.VipInfo, ...changes };
}

// ---- upgrades and banners

/** May be called again. */
export function addVipUpgradeEvent(): void {
  EventHelper.Instance.Net.bind(S2C.GAME.VIP_UPGRADE, onUpgrade);
}

function onUpgrade({ detail }: BusEvent): void {
  const upgrade = toRecord(detail);
  if (toInteger(upgrade.uid) !== user.uid) return;
  if (state.VipConfig) showUpgrade(upgrade);
  else getVipConfig(() => showUpgrade(upgrade));
}

function showUpgrade(upgrade: Sent): void {
  if (state.isCanShow) openInTurn({ path: UIPath.VipUpgrade, onLoaded: calling('init', upgrade) });
  else state.vipUpgradeData = upgrade;
}

/** The VIP page tells of levels itself: what comes while it is open is shown when it has closed. */
export function holdUpgrades(): void {
  state.isCanShow = false;
}
export function releaseUpgrades(): void {
  const { vipUpgradeData } = state;
  state.isCanShow = true;
  state.vipUpgradeData = undefined;
  if (vipUpgradeData) showUpgrade(vipUpgradeData);
}

/** Announces VIPs as they come to the table of that room. */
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

/** By how much a frame is larger than the head, for the levels that have more than a ring. */
const WINGS: readonly { readonly from: number; readonly width: number; readonly height: number }[] = [
  { from: 14, width: 21, height: 17 },
  { from: 9, width: 12, height: 21 },
  { from: 0, width: 7, height: 7 },
];

/** Draws the frame of that level, or the player's own, around a head of that size. */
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

/** Without the programme, or with the frame switched off, the plain ring. */
function ownLevel(): number {
  const { level, status, avatar_frame_status } = toRecord(state.VipInfo);
  return status === '1' && avatar_frame_status !== '0' ? Number(level) || 1 : 1;
}
