import { Component, cancelTimer, every, type Label, type Node, ports } from '#engine';
import * as TDate from '#src/Game/fromework/global/TDate';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { HearBeat } from '#src/Game/fromework/net/HearBeat';
import * as Platform from '#src/Game/platform/Platform';
import { calling } from '../global/calling';
import { SoundPath, UIPath } from '../global/enum/game/Const';
import { PopHelper } from '../global/PopHelper';
import { GameModel } from '../model/GameModel';
import type { TableManager } from './game/TableManager';

const SECOND = 1000;
/** Where the table's windows cover it. */
const BELOW_TABLE = -1;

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
    AudioHelper.Instance.stopBGM();
    AudioHelper.Instance.playBGM(SoundPath.bgm_game);
    PopHelper.Instance.addDozoZoduMarquee(this.TopLayer);
    HearBeat.Instance.intervalTime = 5000;
    this.startClock();
  }
  override start(): void {
    UIHelper.Instance.setLayers(this.Background, this.UILayer, this.TopLayer);
    UIHelper.Instance.addLayer(UIPath.NetworkDelay, calling('init'), BELOW_TABLE);
    GameModel.Instance.Init();
    this.TableManager.startGame();
  }
  override onDestroy(): void {
    cancelTimer(this.clock);
  }

  /** The phone's time is read once. */
  private startClock(): void {
    let now = ports().now();
    const show = () => {
      this.Time.text = TDate.format(now, 'hh:mm:ss');
    };
    show();
    this.clock = every(SECOND, () => {
      now += SECOND;
      show();
    });
  }
}
