import { Component, cancelTimer, every, type Label, type Node, ports } from '#engine';
import * as TDate from '#src/Game/fromework/global/TDate';
import * as Platform from '#src/Game/platform/Platform';
import { SoundPath } from '../global/enum/game/Const';
import { GameModel } from '../model/GameModel';
import type { TableManager } from './game/TableManager';
import { prepareTable } from './tableScene';

const SECOND = 1000;

/** The scene of the rummy table. */
export class GameScene extends Component {
  Background!: Node;
  UILayer!: Node;
  TopLayer!: Node;
  Time!: Label;
  TableManager!: TableManager;

  private clock: number | undefined;

  override onLoad(): void {
    Platform.sendEnterGameSceneEvent();
    prepareTable(this, { music: SoundPath.bgm_game, effects: ['rummy/'], jackpot: true, delay: 'always' });
    this.startClock();
  }
  override start(): void {
    GameModel.Instance.Init();
    this.TableManager.startGame();
  }
  override onDestroy(): void {
    cancelTimer(this.clock);
  }

  private startClock(): void {
    const show = () => {
      this.Time.text = TDate.format(ports().now(), 'hh:mm:ss');
    };
    show();
    this.clock = every(SECOND, show);
  }
}
