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
  if (scene && bundle) {
    const loader = ResLoader.of(bundle);
    loader.loadBundle((loaded) => (loaded ? loader.loadBundleScene(scene, failed) : failed()));
  } else fetchTable(cls, () => (scene ? openScene(scene) : failed()), failed);
}

/**
 * Loads all that a table needs. Only then may the player take a seat, since that can cost an entry fee.
 * `progress` is called whenever a part of its bundle has loaded.
 */
export function fetchTable(
  cls: number | undefined,
  done: () => void,
  failed: () => void,
  progress: () => void = () => {},
): void {
  const { scene, table, bundle } = gameOf(cls) ?? {};
  const answer = (found: unknown) => (found ? done() : failed());
  if (bundle) {
    const loader = ResLoader.of(bundle);
    loader.loadBundle((loaded) => {
      progress();
      if (loaded && scene) loader.fetchScene(scene, answer, progress);
      else answer(loaded);
    });
  } else if (scene && table) assets.resources.loadAll([scene, table], Asset, (_, found) => answer(found));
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
