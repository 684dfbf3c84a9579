import { Prefab, script } from '#engine';
import { everywhere, group, sceneRoot, text } from '#kit';
import { GameScene } from '#src/Game/client/logic/GameScene';
import { TableManager } from '#src/Game/client/logic/game/TableManager';
import table from '../resources/prefab/game/TableBoard.prefab';

export default () => {
  const Time = text('caption', '', { name: 'Time', x: 200, y: 330 });
  const tables = script(group('Tables', everywhere()), TableManager, {
    Prefab_Table: new Prefab('TableBoard', table),
  });
  const { canvas, ...layers } = sceneRoot('table-green', Time, tables);
  return script(canvas, GameScene, { ...layers, Time, TableManager: tables });
};
