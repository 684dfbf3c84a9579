import { ClipPlayer, type Node } from '#engine';
import { ScoreMode } from '#src/Game/client/component/scoreRules';
import { calling } from '#src/Game/client/global/calling';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { GameType } from '#src/Game/client/global/enum/game/Game';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { say } from '#src/Game/client/global/say';
import type { GameInfo } from '#src/Game/client/logic/game/GameInfo';
import { RoomModelManager } from '#src/Game/client/model/RoomModelManager';
import { ScoreRecord } from '#src/Game/client/model/ScoreRecord';
import type { TeenPattiInfo } from '#src/Game/client/teenpatti/ui/game/TeenPattiInfo';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { openPanel } from '../Lobby/opening';
import type { GameSetView } from './GameSetView';
import { SoundSettings } from './SoundSettings';

/** The pages that the menu opens, by the game that is played at the table. */
const PAGES: Readonly<Record<number, { readonly info: UIPath; readonly help: UIPath }>> = {
  [GameType.Rummy]: { info: UIPath.GameInfo, help: UIPath.HelpView },
  [GameType.TeenPatti]: { info: UIPath.TeenPattiInfo, help: UIPath.HelpView_tp },
};

/** The menu over a card table. */
export class GameSetting extends SoundSettings {
  /** The menu's entries. */
  MainPanel!: Node;
  SoundPanel!: Node;
  LastDeal!: Node;

  private _gameType: number = GameType.Rummy;
  private _roomId = 0;
  private _curPanel: Node | undefined;

  override start(): void {
    super.start();
    this.open(this.MainPanel);
  }

  /** Rummy is the default, and needn't call this. Only rummy can show the last deal. */
  setRoomId(roomId: number, gameType: number): void {
    this.LastDeal.active = gameType === GameType.Rummy;
    this._roomId = roomId;
    this._gameType = gameType;
  }

  onGameSetClicked(): void {
    this.replaceBy(UIPath.GameSetView, calling<GameSetView>('InitView'));
  }
  onClickSound(): void {
    this.slide('GameSettingOut', () => {
      this.MainPanel.active = false;
      this.open(this.SoundPanel);
    });
  }
  onGameInfoClicked(): void {
    const info = PAGES[this._gameType]?.info;
    if (info) this.replaceBy(info, calling<GameInfo | TeenPattiInfo>('InitView', this._roomId));
  }
  onLastDealClicked(): void {
    const cls = RoomModelManager.Instance.getModel().getPlay()?.cls;
    const deal = cls === undefined ? undefined : ScoreRecord.Instance.getRecord(cls);
    if (deal) PopHelper.Instance.showScoreWindow(ScoreMode.LAST_DEAL, deal);
    else say('LAST_DEAL_TIPS');
  }
  onRefreshClicked(): void {
    tell(GameEvent.TABLE_REFRESH_TABLE);
    this.remove();
  }
  onHelpClicked(): void {
    const help = PAGES[this._gameType]?.help;
    if (help) openPanel(help);
    this.remove();
  }
  onCloseClicked(): void {
    if (this._curPanel?.active) this.slide('GameSettingOut', () => this.remove());
    else this.remove();
  }

  /** Opens another panel, which takes the menu's place once it has loaded. */
  private replaceBy(path: UIPath, start: (panel: Node) => void): void {
    openPanel(path, (panel) => {
      start(panel);
      this.remove();
    });
  }

  private open(page: Node): void {
    page.active = true;
    this._curPanel = page;
    this.slide('GameSettingIn');
  }

  /** Does nothing while the panel is still sliding. */
  private slide(clip: string, done = () => {}): void {
    const page = this._curPanel?.get(ClipPlayer);
    if (!page?.isPlaying) page?.play(clip, done);
  }

  private remove(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }
}
