import { Component, type Node } from '#engine';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { SoundPath, UIPath } from '../global/enum/game/Const';
import { lobby } from '../model/lobby';
import { TeenPattiProxy } from '../teenpatti/model/TeenPattiProxy';
import { TeenPattiUI } from '../teenpatti/ui/game/TeenPattiUI';
import { prepareTable, TABLE_Z } from './tableScene';

/** The scene of the Teen Patti table. */
export class TeenPattiScene extends Component {
  Background!: Node;
  UILayer!: Node;
  TopLayer!: Node;

  private table: TeenPattiUI | null = null;

  override onLoad(): void {
    prepareTable(this, {
      music: SoundPath.bgm_game,
      effects: ['teenpatti/', 'rummy/rummy_five'],
      jackpot: true,
      delay: 'always',
    });
  }
  override start(): void {
    TeenPattiProxy.Instance.Init();
    this.sitDown();
  }

  /** Opens the table before entering the room, so that it is there when the service answers. */
  private sitDown(): void {
    if (this.table?.isValid) {
      this.enter();
      return;
    }
    const start = (node: Node) => {
      this.table = node.get(TeenPattiUI);
      this.table?.startGame();
      this.enter();
    };
    UIHelper.Instance.addLayer(UIPath.TeenPattiGame, start, TABLE_Z);
  }

  private enter(): void {
    if (lobby.roomID !== 0) TeenPattiProxy.Instance.sendEnterRoom(lobby.roomID);
  }
}
