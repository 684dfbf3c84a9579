import { Button, type Node, type Seconds } from '#engine';
import { LobbyEvent } from '#src/Game/client/global/enum/game/Event';
import type { PlayType } from '#src/Game/client/global/enum/game/Game';
import { showDownTip } from '#src/Game/client/global/enum/game/UIUtils';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { gameOf } from '#src/Game/client/global/games';
import { hideTips } from '#src/Game/client/global/PopHelper';
import { cover, openBundlePanel, sayComingSoon, uncover } from '#src/Game/client/logic/ui/Lobby/opening';
import { toInteger, toRecord } from '#src/Game/client/model/common/record';
import { type Joined, LobbyModel } from '#src/Game/client/model/LobbyModel';
import { ButtonBlock } from '#src/Game/fromework/component/ButtonBlock';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';

/** How long to wait for the answer to a join, before the player may try again. */
const PATIENCE: Seconds = 15;

/** A button that joins a game and opens its window, which lies over the lobby or a table. */
export abstract class WindowEntry extends Listener {
  protected abstract readonly cls: PlayType;
  /** The z-index of the window among everything that is open. */
  protected readonly zIndex: number | undefined;

  /** A join that this button has started is under way. */
  isOpen = false;

  protected override readonly events = { [LobbyEvent.LOBBY_JOIN]: this.onJoin };
  protected override readonly messages = { [S2C.ERROR.ERROR_CODE]: this.onRefused };

  override onLoad(): void {
    const button = this.node.child('Button') ?? this.node;
    if (button.get(Button)) (button.get(ButtonBlock) ?? button.attach(ButtonBlock)).BlockTime = 1;
  }

  /** Joins the game. A bundle that isn't on the phone yet is only downloaded: the player has to tap again. */
  protected enter(button: Node): void {
    if (this.isOpen || !this.findRoom()) return;
    this.isOpen = true;
    const { loader } = this;
    if (ResLoader.isFetched(loader.getBundleName())) this.joinRoom();
    else showDownTip(button, loader, this.forget);
  }

  /** Loads the bundle before it joins, or the player might sit in a room without a window. */
  protected joinRoom(): void {
    const rtype = this.findRoom();
    if (rtype === undefined) return;
    this.isOpen = true;
    this.scheduleOnce(this.forget, PATIENCE);
    cover();
    this.loader.loadBundle((bundle) => {
      if (bundle && this.isValid) {
        this.sendJoin(rtype);
        return;
      }
      this.forget();
      uncover();
    });
  }
  protected sendJoin(rtype: string): void {
    LobbyModel.Instance.sendJoinRoom(rtype);
  }
  protected opened(_window: Node): void {}
  /** The path of the window to open, mostly the one in the game's row of `games.ts`. */
  protected get window(): string {
    return gameOf(this.cls)?.window ?? '';
  }

  protected readonly forget = (): void => {
    this.unschedule(this.forget);
    this.isOpen = false;
  };

  /** A refusal that names a room is about the table, not about the join. */
  private onRefused({ detail }: BusEvent): void {
    if (toInteger(toRecord(detail).r)) return;
    if (this.isOpen) uncover();
    this.forget();
  }

  /** Opens the window whenever the player joins the game, even if this button hasn't asked for it. */
  private onJoin({ detail }: BusEvent<Joined>): void {
    if (detail?.play?.cls !== this.cls) return;
    cover();
    this.loader.loadBundle((bundle) => {
      this.forget();
      const { window } = this;
      if (!bundle || !this.isValid || UIHelper.Instance.isOpenMaskLayer(window)) {
        uncover();
        return;
      }
      const open = (opened: Node) => {
        uncover();
        // tips that are still shown are about joining, which is done
        hideTips();
        this.opened(opened);
      };
      openBundlePanel(this.loader.getBundleName(), window, open, this.zIndex);
    });
  }

  private findRoom(): string | undefined {
    const [play] = LobbyModel.Instance.getGamePlayByCls(this.cls);
    if (play) return play.rtype;
    console.log(`Can not find play:${this.cls}`);
    sayComingSoon();
    return undefined;
  }
  private get loader(): ResLoader {
    const bundle = gameOf(this.cls)?.bundle;
    if (!bundle) throw new Error(`The game ${this.cls} lies in no bundle`);
    return ResLoader.of(bundle);
  }
}
