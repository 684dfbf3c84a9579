import type { Node } from '#engine';
import { GameWindow, type GameWindows } from '../component/pop/GameWindow';
import type { RoomModel } from '../model/RoomModel';
import type { CardCode } from './cards';
import { UIPath } from './enum/game/Const';
import { PopUps, PopZindex } from './PopUps';

/** The windows of the rummy table. */
export abstract class RummyWindows extends PopUps {
  /** If the window is already open, it shows the new state without sliding in again. */
  showScoreWindow(type: number, model?: RoomModel, parent?: Node): void {
    const path = UIPath.ScoreWindow;
    this.openOne(path, GameWindow<'ScoreWindow'>, PopZindex.BestDeclare, parent, (window, isNew) => {
      if (isNew) window.show(type, model);
      else window.show(type, model, false);
    });
  }
  get areScoresOpen(): boolean {
    return this.current(UIPath.ScoreWindow, GameWindow) !== null;
  }
  hideScoreWindow(): void {
    this.hideWindow('ScoreWindow');
  }

  showBestDeclare(
    declared: readonly (readonly CardCode[])[],
    wild: CardCode,
    maxScore: number,
    maxCards: number,
    parent?: Node,
  ): void {
    this.openWindow('BestDeclare', parent, declared, wild, maxScore, maxCards);
  }
  hideBestDeclare(): void {
    this.hideWindow('BestDeclare');
  }

  showCardRecorder(model: RoomModel, parent?: Node): void {
    this.openWindow('CardRecorder', parent, model);
  }
  hideCardRecorder(): void {
    this.hideWindow('CardRecorder');
  }

  showScoreBoard(model: RoomModel, onClose?: () => void, parent?: Node): void {
    this.refreshWindow('ScoreBoard', parent, model, onClose);
  }
  hideScoreBoard(): void {
    this.hideWindow('ScoreBoard');
  }

  showTotalResult(
    model: RoomModel,
    isSplit = false,
    onClose?: () => void,
    onContinue?: () => void,
    parent?: Node,
  ): void {
    this.refreshWindow('TotalResult', parent, model, isSplit, onClose, onContinue);
  }
  hideTotalResult(): void {
    this.hideWindow('TotalResult');
  }

  showSplitPrize(model: RoomModel, onClose?: () => void, parent?: Node): void {
    this.refreshWindow('SplitPrize', parent, model, onClose);
  }
  hideSplitPrize(): void {
    this.hideWindow('SplitPrize');
  }

  private refreshWindow<Name extends keyof GameWindows>(
    name: Name,
    parent: Node | undefined,
    ...shown: GameWindows[Name]
  ): void {
    this.openOne(UIPath[name], GameWindow<Name>, PopZindex.BestDeclare, parent, (window) =>
      window.show(...shown),
    );
  }
  private openWindow<Name extends keyof GameWindows>(
    name: Name,
    parent: Node | undefined,
    ...shown: GameWindows[Name]
  ): void {
    const z = name === 'CardRecorder' ? PopZindex.TableMenu - 1 : PopZindex.BestDeclare;
    this.open(UIPath[name], GameWindow<Name>, z, parent, (window) => window.show(...shown));
  }
  private hideWindow(name: keyof GameWindows): void {
    this.take(UIPath[name], GameWindow)?.close();
  }
}
