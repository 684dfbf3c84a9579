import { Asset, assets, find } from '#engine';
import { ResLoader } from '../../fromework/helper/ResLoader';
import * as NewVipModel from '../logic/ui/NewVip/NewVipModel';
import { lobby } from '../model/lobby';
import { Scene } from './enum/game/Const';
import { gameOf } from './games';

/** Opens the table at which the player sits, or else the lobby. */
export function openHeldTable(held: readonly number[]): void {
  openTable(heldTable(held), openLobby);
}

/** Its play type; of several tables the one whose room the store names. */
export function heldTable(held: readonly number[]): number | undefined {
  return [...held].sort((a, b) => b - a).find((type) => gameOf(type)?.scene !== undefined);
}

/** Opens the scene in which a play type runs. */
export function openTable(cls: number | undefined, failed: () => void = () => {}): void {
  const { scene, bundle } = gameOf(cls) ?? {};
  const open = () => {
    if (!scene) failed();
    else if (bundle) ResLoader.of(bundle).loadBundleScene(scene, failed);
    else openScene(scene);
  };
  fetchTable(cls, open, failed);
}

/** All that a table needs to open: only then may its seat be taken, which can cost an entry fee. */
export function fetchTable(cls: number | undefined, done: () => void, failed: () => void): void {
  const { scene, table, bundle } = gameOf(cls) ?? {};
  const answer = (isThere: boolean) => (isThere ? done() : failed());
  if (bundle) ResLoader.of(bundle).loadBundle((loaded) => answer(loaded !== null));
  else if (scene && table) assets.resources.loadAll([scene, table], Asset, (error, _) => answer(!error));
  else done();
}

const openLobby = (): void => assets.openScene(Scene.Lobby);

function openScene(scene: Scene): void {
  assets.openScene(scene, () =>
    NewVipModel.addVipBroadcast(find('Canvas/TopLayer'), lobby.roomID_ludo, freeEdgeOf(scene)),
  );
}

/** Where at the right edge nothing lies that an announcement would cover. */
const freeEdgeOf = (scene: Scene) => ({ x: 0, y: scene === Scene.Ludo ? -320 : 248 });
