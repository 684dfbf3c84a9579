import { MoneyType, PlayType } from '../../../global/enum/game/Game';
import { fetchTable } from '../../../global/heldRooms';
import { tellOfTooLittle } from '../../../global/tellOfTooLittle';
import { type Sent, toInteger } from '../../../model/common/record';
import { LobbyModel } from '../../../model/LobbyModel';
import type { Play } from '../../../model/Play';
import { walletData } from '../../../model/wallet';
import { WalletHelper } from '../../Wallet/WalletHelper';
import type { LobbyView } from './LobbyView';

/** Turns a chosen room into a request for a seat there. */
export class RoomJoins {
  /** The service has not said yet whether the player gets one; `isAsked`: it has been asked. */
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
   * The lobby is covered until the table opens; by its end the request no longer waits for a connection, nor the player
   * for a table that is still being fetched.
   */
  private join(play: Play): void {
    const joining = { play, isAsked: false };
    this.joining = joining;
    this.view.showWaiting(true);
    const isWaiting = () => this.joining === joining && this.view.isValid && this.view.loadingSub.active;
    const sit = () => {
      if (!isWaiting()) return;
      this.view.showWaiting(true);
      joining.isAsked = true;
      LobbyModel.Instance.sendJoinRoom(play.rtype);
    };
    fetchTable(play.cls, sit, () => {
      if (isWaiting()) this.view.giveUpJoin();
    });
  }

  onJoined(): void {
    this.joining = null;
  }
  /** The player is told that it has failed: no table that comes later is theirs. */
  giveUp(): void {
    this.joining = null;
    LobbyModel.Instance.giveUpJoin();
  }
  /** Of the join, once that has gone out. One that names a room comes late from the table before. */
  onRefused({ r }: Sent): void {
    if (toInteger(r) || !this.joining?.isAsked) return;
    this.view.showWaiting(false);
    this.joining = null;
  }
  /** Only the service checks what fast Ludo takes. */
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

/** Teen Patti rooms admit by balance. The two Ludo classes have the same first digit, and ask nothing. */
const entryOf = ({ rtype, access_limit_lower, min_entry }: Play): number =>
  /^[57]/.test(rtype) ? access_limit_lower : min_entry;
