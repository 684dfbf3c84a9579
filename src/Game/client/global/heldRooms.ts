import { assets, find, SceneAsset } from '#engine';
import { ResLoader } from '../../fromework/helper/ResLoader';
import * as NewVipModel from '../logic/ui/NewVip/NewVipModel';
import { lobby } from '../model/lobby';
import { Scene } from './enum/game/Const';
import { PlayType } from './enum/game/Game';

/** The scene of a play type, and how its asset bundle is reached if it lies in one. */
interface Table {
  readonly scene: Scene;
  readonly loader?: () => ResLoader;
}

const rummy: Table = { scene: Scene.Game };
const teenPatti: Table = { scene: Scene.TeenPatti };
const ludo: Table = { scene: Scene.Ludo };

const TABLES: Readonly<Partial<Record<number, Table>>> = {
  [PlayType.RUMMY_POINTS]: rummy,
  [PlayType.RUMMY_POOL]: rummy,
  [PlayType.RUMMY_TENCARD]: rummy,
  [PlayType.RUMMY_DEALS]: rummy,
  [PlayType.TP_3PATTI]: teenPatti,
  [PlayType.TP_JOKER]: teenPatti,
  [PlayType.GAME_ANDARBAHAR]: { scene: Scene.AndarBahar, loader: () => ResLoader.AndarBahar },
  [PlayType.GAME_LUCKYDICE]: { scene: Scene.LuckyDice, loader: () => ResLoader.LuckGame },
  [PlayType.GAME_DRAGON_VS_TIGER]: { scene: Scene.DragonVSTiger, loader: () => ResLoader.DTGame },
  [PlayType.GAME_7UP7DOWN]: { scene: Scene.SevenUpDown, loader: () => ResLoader.LuckGame },
  [PlayType.GAME_TRADITION_AB]: {
    scene: Scene.TraditionAndarBahar,
    loader: () => ResLoader.TraditionAndarBahar,
  },
  [PlayType.GAME_BLAST_SPACE]: { scene: Scene.BlastSpace, loader: () => ResLoader.BlashSpace },
  [PlayType.GAME_SLOT]: { scene: Scene.Slot, loader: () => ResLoader.SlotGame },
  [PlayType.GAME_TEEN_PATTI_WAR]: { scene: Scene.TeenPattiWar, loader: () => ResLoader.TpWar },
  [PlayType.LUDO_GAME]: ludo,
  [PlayType.LUDO_GAME_FAST]: ludo,
};

/** Opens the table at which the player sits; of several the one whose room the store names. Without one, the lobby. */
export function openHeldTable(held: readonly number[]): void {
  const cls = [...held].sort((a, b) => b - a).find((type) => TABLES[type] !== undefined);
  openTable(cls, openLobby);
}

/** Opens the scene in which a play type runs. */
export function openTable(cls: number | undefined, failed: () => void = () => {}): void {
  const table = TABLES[cls ?? 0];
  if (!table) failed();
  else if (table.loader) openFromBundle(table.scene, table.loader(), failed);
  else openScene(table.scene, failed);
}

const openLobby = (): void => assets.openScene(Scene.Lobby);

function openScene(scene: Scene, failed: () => void): void {
  assets.resources.load(scene, SceneAsset, (error, _) => {
    if (error) failed();
    else
      assets.openScene(scene, () => NewVipModel.addVipBroadcast(find('Canvas/TopLayer'), lobby.roomID_ludo));
  });
}

function openFromBundle(scene: Scene, loader: ResLoader, failed: () => void): void {
  loader.loadBundle((bundle) => {
    if (bundle) loader.loadBundleScene(scene, failed);
    else failed();
  });
}
