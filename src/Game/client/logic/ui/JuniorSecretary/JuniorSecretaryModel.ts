import { assets, find, type Node, onRestart, type Point, Prefab, ports, type Seconds, scenes } from '#engine';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { GameConfig } from '#src/GameConfig';
import { calling } from '../../../global/calling';
import { S2C } from '../../../global/enum/net/S2C';
import { games } from '../../../global/games';
import { PopHelper } from '../../../global/PopHelper';
import { toInteger, toNumber, toRecord } from '../../../model/common/record';
import { LanguageModel } from '../../../model/LanguageModel';
import { user } from '../../../model/user';
import { ask } from '../../../model/wallet/service';
import type { JuniorSecretary } from './JuniorSecretary';

// The assistant: a figure that looks in from the edge of the screen and says what the player should know.

/** The kinds of messages. One with a smaller number replaces one with a larger. */
export const SecretaryType = {
  REFUSED: -1,
  CASh: 0,
  RECHARGE: 1,
  CONFIG: 2,
  SIGNIN: 3,
  MONTH: 4,
  SIGIN_MONTH: 5,
} as const;
export type SecretaryType = (typeof SecretaryType)[keyof typeof SecretaryType];

const PREFAB = 'prefab/ui/JuniorSecretary/JuniorSecretary';
/** The kind of message for each `type` that the service pushes. */
const CONFIRMED: Readonly<Record<number, SecretaryType>> = {
  1: SecretaryType.RECHARGE,
  2: SecretaryType.CASh,
};

interface SecretaryState {
  enterGameNum: number;
  isShowConfig: boolean;
  isShowSigin: boolean;
  isShowMoneth: boolean;
  SecretaryLayer: Node | null;
}
const start: SecretaryState = {
  /** How often the lobby has opened since the login, or since news came while the player was at a table. */
  enterGameNum: 0,
  /** Whether each of these messages has been said: once a run is enough. */
  isShowConfig: false,
  isShowSigin: false,
  isShowMoneth: false,
  /** The assistant on the screen. */
  SecretaryLayer: null,
};
export const state: SecretaryState = { ...start };
onRestart(() => Object.assign(state, start));

/** Listens to the service, which confirms deposits and withdrawals. */
export function RegistJuniorSecretaryEvent(): void {
  EventHelper.Instance.Net.bind(S2C.SECRETARY, onPush);
}

function onPush({ detail }: BusEvent): void {
  const { uid, source, type, order_id, status } = toRecord(detail);
  const kind = CONFIRMED[toInteger(type) ?? 0];
  if (kind === undefined || toInteger(uid) !== user.uid || source !== GameConfig.Channel) return;
  addSecretaryLayer(status === 'withdraw_fail' ? SecretaryType.REFUSED : kind, String(order_id ?? ''));
}

/** Asks for the operator's news, which the assistant tells while it is valid. */
export function getSecretaryGlobal(): void {
  if (state.isShowConfig) return;
  ask('secretaryglobal', { source: GameConfig.Channel }, ({ data }) => {
    const { status, start_time, end_time, content } = toRecord(data);
    const now: Seconds = ConfigHelper.Instance.serviceTime / 1000;
    if (status !== 1 || now < toNumber(start_time) || now > toNumber(end_time)) return;
    onceReady(() => {
      if (isAtTable()) {
        // makes the next lobby ask for the news again
        state.enterGameNum = 0;
        return;
      }
      state.isShowConfig = true;
      addSecretaryLayer(SecretaryType.CONFIG, '', String(content ?? ''));
    });
  });
}

/** Reminds the player of today's rewards that are still to be collected. */
export function getIsSignIn(): void {
  ask('getuserwhethersign', { user_id: user.uid }, ({ data }) => {
    const signs = toRecord(data).sign_status === 0;
    getIsReceiveMonthReward(({ receive_status }) => {
      const month = receive_status === 1;
      if (signs || month) onceReady(() => remind(signs, month));
    });
  });
}

export function getIsReceiveMonthReward(
  answered: (state: { readonly receive_status: number }) => void,
): void {
  const today = new Date(ports().now());
  const date = [today.getFullYear(), today.getMonth() + 1, today.getDate()].join('-');
  const take = (status?: unknown) => answered({ receive_status: toInteger(status) ?? 2 });
  ask(
    'monthlycard/getreceivestatus',
    { user_id: user.uid, date },
    ({ data }) => take(toRecord(data).receive_status),
    () => take(),
  );
}

function remind(signs: boolean, month: boolean): void {
  // the next lobby asks again
  if (isAtTable()) return;
  if (signs && month && !state.isShowSigin && !state.isShowMoneth) {
    state.isShowSigin = true;
    state.isShowMoneth = true;
    addSecretaryLayer(SecretaryType.SIGIN_MONTH);
  } else if (signs && !state.isShowSigin) {
    state.isShowSigin = true;
    addSecretaryLayer(SecretaryType.SIGNIN);
  } else if (month && !state.isShowMoneth) {
    state.isShowMoneth = true;
    addSecretaryLayer(SecretaryType.MONTH);
  }
}

/** Calls `say` once the assistant's prefab has loaded. The player may be at a table by then. */
const onceReady = (say: () => void): void => assets.resources.load(PREFAB, Prefab, say);

const tables: readonly (string | undefined)[] = games.map(({ scene }) => scene);
const isAtTable = (): boolean => tables.includes(scenes.current.name);
/** Short texts for the messages that can come during a game. */
const AT_TABLE: Partial<Record<SecretaryType, string>> = {
  [SecretaryType.REFUSED]: 'ASSISTANT_RETURNED',
  [SecretaryType.CASh]: 'ASSISTANT_WITHDRAWN',
  [SecretaryType.RECHARGE]: 'ASSISTANT_DEPOSITED',
};
/** Where a tip covers no cards: between those on the table and the player's own. */
const FREE: Point = { x: 0, y: -25 };

/** Lets the assistant say a message, over any screen. At a table a short tip is shown instead. */
export function addSecretaryLayer(type: SecretaryType, order = '', content = ''): void {
  const short = AT_TABLE[type];
  if (short && isAtTable()) {
    PopHelper.Instance.showTips(LanguageModel.getString(short), undefined, FREE);
    return;
  }
  const say = calling<JuniorSecretary>('refreshUI', type, order, content);
  const here = assistant();
  if (here) {
    say(here);
    return;
  }
  assets.resources.load(PREFAB, Prefab, (_, prefab) => {
    const parent = find('Canvas/UILayer') ?? find('Canvas');
    if (!prefab || !parent) return;
    // another message may have added the assistant meanwhile
    state.SecretaryLayer = assistant() ?? parent.add(prefab.instantiate(), 1000);
    say(state.SecretaryLayer);
  });
}

function assistant(): Node | null {
  const { SecretaryLayer } = state;
  return SecretaryLayer?.isValid && SecretaryLayer.parent ? SecretaryLayer : null;
}
