import { type Button, Component, type Label, type Node, type Seconds } from '#engine';
import { color, labelOf } from '#kit';
import { S2C } from '../client/global/enum/net/S2C';
import { IS_AWAY } from '../client/global/rounds';
import { LanguageModel } from '../client/model/LanguageModel';
import { Listener } from '../fromework/component/Listener';
import { LuDoHelper } from './LuDoHelper';
import { LudoLine } from './LudoLine';
import type { LudoRank } from './records';
import { offerMoney } from './remind';

const WON = 1;
/** x of the word "Lost": the middle of the column, which a winner's text shares with a crown. */
const MIDDLE = 91;
const ABOVE_VIP = 12;

/** A player's place in the ranking. */
export class GameOverItem extends Component {
  User_Name!: Label;
  User_Source!: Label;
  User_Vip!: Label;
  WIN!: Label;
  /** The look of a winner's row. */
  WinnerIcon!: Node;

  show({ name, res, tscore, vip_discount_amount: discount }: LudoRank): void {
    const hasWon = res === WON;
    this.User_Name.text = name;
    this.User_Source.text = `${hasWon ? '+' : '-'}${tscore ?? ''}`;
    this.User_Source.node.color = hasWon ? color.win : color.loss;
    this.WinnerIcon.active = hasWon;
    if (!hasWon) {
      this.WIN.text = LanguageModel.getString('LUDO_LOST');
      Object.assign(this.WIN.node, { color: color.white, x: MIDDLE });
    }
    this.User_Vip.node.active = discount > 0;
    if (discount > 0) this.User_Source.node.y = ABOVE_VIP;
    this.User_Vip.text = `vip +${discount}`;
    this.node.active = true;
  }
}

/** Where the seconds stand on the lobby's button, and its caption beside them. */
const [SECONDS, CAPTION] = [80, -22];

/**
 * The ranking of a game, and the way to the next one, which begins by itself if the player does nothing. As
 * that costs an entry, a player who was on auto play, and may have put the phone away, goes to the lobby.
 */
export class LuDoGameOver extends Listener {
  /** The rows, beginning with the first place. */
  items!: readonly GameOverItem[];
  BTN_CONTINUE!: Button;
  BTN_TIME!: Label;
  BTN_TO_LOBBY!: Button;

  /** The player's money does not suffice for another game. */
  private isNeedRecharge = false;
  private _CurTime: Seconds = 10;
  private wasAway = false;
  private closeGame = (_openRecharge: boolean): void => {};

  protected override readonly messages = {
    [S2C.GAME.ROOM_NEED_RECHARGE]: this.onNeedRecharge,
  };

  InitData(ranking: readonly LudoRank[], closeGame: (openRecharge: boolean) => void): void {
    this.closeGame = closeGame;
    for (const [place, entry] of ranking.entries()) this.items[place]?.show(entry);
    this.wasAway = LuDoHelper.Instance.playerAt(0)?.state === IS_AWAY;
    if (this.wasAway) this.countToLobby();
  }

  override update(dt: Seconds): void {
    if (!this.BTN_CONTINUE.node.active) return;
    if (this._CurTime < 1) {
      if (this.wasAway) this.onTouchToLobby();
      else this.onTouchContinue();
      return;
    }
    this._CurTime -= dt;
    this.BTN_TIME.text = Math.floor(this._CurTime);
  }

  onTouchContinue(): void {
    this.hideButtons();
    if (this.isNeedRecharge) {
      offerMoney(this.closeGame);
      return;
    }
    LudoLine.Instance.sendReady();
    this.node.destroy();
  }
  /** Once the service has let the player go, the table leads to the lobby. */
  onTouchToLobby(): void {
    this.hideButtons();
    LudoLine.Instance.sendLeave();
  }

  /** Moves the countdown to the lobby's button, as the lobby follows at its end. */
  private countToLobby(): void {
    const { BTN_TIME, BTN_TO_LOBBY, BTN_CONTINUE } = this;
    const seconds = BTN_TIME.node.parent;
    if (!seconds) return;
    BTN_TO_LOBBY.node.add(seconds);
    seconds.x = SECONDS;
    labelOf(BTN_TO_LOBBY).node.x = CAPTION;
    labelOf(BTN_CONTINUE).node.x = 0;
  }

  private onNeedRecharge(): void {
    this.isNeedRecharge = true;
  }
  private hideButtons(): void {
    for (const { node } of [this.BTN_CONTINUE, this.BTN_TO_LOBBY]) node.active = false;
  }
}
