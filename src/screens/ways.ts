import { after, assets, type Node, ports, scenes, touches } from '#engine';
import { callingNamed } from '#src/Game/client/global/calling';
import { type BundleConfig, Scene, type UIPath } from '#src/Game/client/global/enum/game/Const';
import { MoneyType, type PlayType } from '#src/Game/client/global/enum/game/Game';
import { LobbyModel } from '#src/Game/client/model/LobbyModel';
import type { Play } from '#src/Game/client/model/Play';
import { user } from '#src/Game/client/model/user';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';

/** How the developer menu opens a screen. */
export interface Screen {
  open(): void;
  /** A node, a picture or a text that is there once the screen is complete. Without it: as soon as anything opens. */
  readonly until?: string;
  /** The state into which the stand-in service brings the player's account first. */
  readonly account?: string;
}
/** The screens of a feature by name; names are those of the screenshots too. */
export type Screens = Readonly<Record<string, Screen>>;

/** A panel over everything; `start` is a method of its component. */
export const panel = (path: string, start?: string, ...args: readonly unknown[]): Screen => ({
  open: () => UIHelper.Instance.addMaskLayer(path, start ? callingNamed(start, ...args) : undefined),
});

/** A screen on the layer below the panels. */
export const layer = (path: UIPath, start: string, ...args: readonly unknown[]): Screen => ({
  open: () => UIHelper.Instance.addLayer(path, callingNamed(start, ...args)),
});

/** A page of an asset bundle. */
export const page = (bundle: BundleConfig, path: string, start?: string): Screen => ({
  open: () =>
    assets.openBundle(bundle, () =>
      UIHelper.Instance.addMaskLayerBundle(bundle, path, start ? callingNamed(start) : undefined),
    ),
});

export const scene = (name: string, until = name): Screen => ({
  open: () => assets.openScene(name),
  until,
});

/** What a method of the lobby's view opens. */
export const inLobby = (until: string, method: string, ...args: readonly unknown[]): Screen => ({
  ...followed(scene(Scene.Lobby, 'LobbyView'), callingNamed(method, ...args)),
  until,
});

/** The first room of this kind that the money mode offers. */
export function roomOf(cls: PlayType): Play | undefined {
  const { isCashGame } = GlobalValue.getInstance();
  const wanted = isCashGame ? MoneyType.CASH : MoneyType.GOLD;
  const plays = LobbyModel.Instance.getGamePlayByCls(cls);
  return plays.find(({ currency }) => currency === wanted) ?? plays[0];
}

/** The table of that room. */
export const table = (cls: PlayType, until: string): Screen => ({
  open() {
    const play = roomOf(cls);
    if (play) LobbyModel.Instance.sendJoinRoom(play.rtype);
    else console.error(`no room of class ${cls}`);
  },
  until,
});

/** Calls a method of the screen's component a moment later, when the data it has asked for is here. */
export const shortly =
  (method: string, ...args: readonly unknown[]) =>
  (node: Node): void => {
    after(1500, () => callingNamed(method, ...args)(node));
  };

/** Taps the node of this name a moment later, when it has come to rest. */
export const tapping =
  (name: string) =>
  (node: Node): void => {
    after(1500, () => {
      const target = node.names().get(name);
      if (target) touches.tap(target);
    });
  };

/** Goes on from a screen once its `until` is there. */
export function followed(first: Screen, then: (node: Node) => void): Screen {
  const { until = 'Canvas' } = first;
  const goOn = (): void => {
    const node = scenes.current.names().get(until);
    if (node?.running) then(node);
    else after(100, goOn);
  };
  return {
    ...first,
    open() {
      first.open();
      after(100, goOn);
    },
  };
}

/** Has the stand-in service do something for this player; `standin/commands.ts` lists what. */
export function order(command: string, more: object = {}, done: () => void = () => {}): void {
  const { origin } = new URL(GlobalValue.getInstance().HttpServerUrl);
  const body = JSON.stringify({ to: user.uid, ...more });
  ports().http.send({ method: 'POST', url: `${origin}/standin/${command}`, headers: {}, body }, done);
}
