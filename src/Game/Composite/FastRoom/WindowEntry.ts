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

/** A join that is not answered by then is not coming. */
const PATIENCE: Seconds = 15;

/** A button that joins a game whose window lies over whatever shows, and opens that window. */
export abstract class WindowEntry extends Listener {
  protected abstract readonly cls: PlayType;
  /** Of the window among what is open. */
  protected readonly zIndex: number | undefined;

  /** A join that began here is under way. */
  isOpen = false;

  protected override readonly events = { [LobbyEvent.LOBBY_JOIN]: this.onJoin };
  protected override readonly messages = { [S2C.ERROR.ERROR_CODE]: this.onRefused };

  override onLoad(): void {
    const button = this.node.child('Button') ?? this.node;
    if (button.get(Button)) (button.get(ButtonBlock) ?? button.attach(ButtonBlock)).BlockTime = 1;
  }

  /** A bundle that was never on the phone is only fetched: the player taps again. */
  protected enter(button: Node): void {
    if (this.isOpen || !this.findRoom()) return;
    this.isOpen = true;
    const { loader } = this;
    if (ResLoader.isFetched(loader.getBundleName())) this.joinRoom();
    else showDownTip(button, loader, this.forget);
  }

  /** Only with the bundle, or the player would sit in a room without a window. */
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
  /** What opens; mostly that of the game's record. */
  protected get window(): string {
    return gameOf(this.cls)?.window ?? '';
  }

  protected readonly forget = (): void => {
    this.unschedule(this.forget);
    this.isOpen = false;
  };

  /** One that names a room comes from the table. */
  private onRefused({ detail }: BusEvent): void {
    if (toInteger(toRecord(detail).r)) return;
    if (this.isOpen) uncover();
    this.forget();
  }

  /** Whoever asked for it. */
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
        // they tell of the way here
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
