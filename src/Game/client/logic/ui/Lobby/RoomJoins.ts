import { MoneyType, PlayType } from '../../../global/enum/game/Game';
import { fetchTable, heldTable } from '../../../global/heldRooms';
import { tellOfTooLittle } from '../../../global/tellOfTooLittle';
import { type Sent, toInteger } from '../../../model/common/record';
import { LobbyModel } from '../../../model/LobbyModel';
import type { Play } from '../../../model/Play';
import { walletData } from '../../../model/wallet';
import { WalletHelper } from '../../Wallet/WalletHelper';
import type { LobbyView } from './LobbyView';

/** Turns a chosen room into a request for a seat there. */
export class RoomJoins {
  /** The room in which the player waits for a seat. `isAsked`: the request has been sent to the service. */
  private joining: { readonly play: Play; isAsked: boolean } | null = null;

  constructor(private readonly view: LobbyView) {}

  /** Only a player who can pay the room's entry is seated. */
  onCashJoin(rtype = ''): void {
    const play = findPlay(rtype);
    if (!play) return;
    const entry = entryOf(play);
    if (play.currency === MoneyType.GOLD && entry > walletData.gold) {
      tellOfTooLittle();
      return;
    }
    const stake = play.cls === PlayType.LUDO_GAME ? play.base * play.rate : 0;
    const missing = [entry, stake].find((need) => need > walletData.total);
    if (play.currency === MoneyType.CASH && missing !== undefined)
      WalletHelper.Instance.openRechargeAlert(missing);
    else this.join(play);
  }
  onPracticeJoin(rtype = ''): void {
    const play = findPlay(rtype);
    if (play) this.join(play);
  }

  /**
   * The lobby is covered until the table opens. If that takes too long, the join is given up as the cover
   * goes: neither a table nor a connection that comes later leads to a request for a seat. The wait
   * begins again whenever a part of a betting table has loaded.
   */
  private join(play: Play): void {
    const joining = { play, isAsked: false };
    this.joining = joining;
    this.view.showWaiting(true);
    const isWaiting = () => this.joining === joining && this.view.isValid && this.view.loadingSub.active;
    const wait = () => {
      if (isWaiting()) this.view.showWaiting(true);
    };
    const sit = () => {
      if (!isWaiting()) return;
      this.view.showWaiting(true);
      joining.isAsked = true;
      LobbyModel.Instance.sendJoinRoom(play.rtype);
    };
    const fail = () => {
      if (isWaiting()) this.view.giveUpJoin();
    };
    fetchTable(play.cls, sit, fail, wait);
  }

  onJoined(): void {
    this.joining = null;
  }
  /** A table at which the player already sits opens by itself: no other seat is asked for meanwhile. */
  onRooms(held: Sent): void {
    if (heldTable(Object.keys(held).map(Number)) !== undefined) this.joining = null;
  }
  /** Called when the player is told that the join has failed: a seat that comes later is given back. */
  giveUp(): void {
    this.joining = null;
    LobbyModel.Instance.giveUpJoin();
  }
  /**
   * Called with every error. If a join has been sent, the error refuses it, unless it names a room: then it
   * comes late, from the table before.
   */
  onRefused({ r }: Sent): void {
    if (toInteger(r) || !this.joining?.isAsked) return;
    this.view.showWaiting(false);
    this.joining = null;
  }
  /** The service finds the balance too low. For fast Ludo, the client doesn't check it beforehand. */
  onTooLittle(): void {
    const play = this.joining?.play;
    if (play?.cls === PlayType.LUDO_GAME_FAST) WalletHelper.Instance.openRechargeAlert(play.base * play.rate);
    else tellOfTooLittle();
  }
}

function findPlay(rtype: string): Play | undefined {
  const play = LobbyModel.Instance.getGamePlay(rtype);
  if (!play) console.log('Can not find room');
  return play;
}

/** The balance that a room requires: a limit of its own for Teen Patti (5, 7), and 0 for Ludo (50, 52). */
const entryOf = ({ rtype, access_limit_lower, min_entry }: Play): number =>
  /^[57]/.test(rtype) ? access_limit_lower : min_entry;
