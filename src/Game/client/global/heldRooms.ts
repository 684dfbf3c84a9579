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

/** The class of play of the player's table. If there are several, the highest, whose id `lobby` has. */
export function heldTable(held: readonly number[]): number | undefined {
  return [...held].sort((a, b) => b - a).find((type) => gameOf(type)?.scene !== undefined);
}

/** Opens the scene for a class of play. */
export function openTable(cls: number | undefined, failed: () => void = () => {}): void {
  const { scene, bundle } = gameOf(cls) ?? {};
  const open = () => {
    if (!scene) failed();
    else if (bundle) ResLoader.of(bundle).loadBundleScene(scene, failed);
    else openScene(scene);
  };
  fetchTable(cls, open, failed);
}

/** Loads all that a table needs. Only then may the player take a seat, since that can cost an entry fee. */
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

/** A place at the right edge where an announcement covers nothing. */
const freeEdgeOf = (scene: Scene) => ({ x: 0, y: scene === Scene.Ludo ? -320 : 248 });
