import { app, type Button, ease, type Label, type Node, Sprite, scenes, tween, tweens } from '#engine';
import type { CardFace } from '#src/Game/client/component/CardFace';
import { countDown, endCountDown } from '#src/Game/client/component/countDown';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { say } from '#src/Game/client/global/say';
import { WalletHelper } from '#src/Game/client/logic/Wallet/WalletHelper';
import { toNumber, toRecord } from '#src/Game/client/model/common/record';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { lobby } from '#src/Game/client/model/lobby';
import { user } from '#src/Game/client/model/user';
import type { Flights } from '#src/Game/fromework/component/Flights';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { inHundredths } from '#src/Game/fromework/global/TNumber';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { type GreatWin, isGreat } from '../Common/Component/GreatWin';
import { GameManager } from '../Common/Manager/GameManager';
import { COMPOSITE_MIN_RECHARGE } from '../Common/Utils/CompositeConst';
import { UserEvent } from '../Common/Utils/CompositeEvent';
import { type BetRecord, Phase } from '../Common/Utils/CompositeStruct';
import { closeWindow, openWindow } from '../Common/Utils/GameWindow';
import { DozoZoduUIEvent } from '../dozoZodu/DozoZoduEvent';
import { RBFastEvent, RBFastGameEvent, RBFastUIEvent } from '../RedAndBlack/RBFastEvent';
import type { FastArea } from './FastArea';
import type { FastChip } from './FastChip';
import type { FastGame } from './FastGame';

/** How long half of a card's turn takes. */
const TURN = 0.15;
const FLIGHT = 0.25;
const WIN_SHOWN = 2.5;
/** How long three equal cards can be seen before the jackpot covers them. */
const CARDS_SEEN = 1;
/** How long a jackpot shows: longer to a player who has won it. */
const [JACKPOT_WON, JACKPOT_SEEN] = [5, 2];

/**
 * The window of a fast room. It lies over the lobby or a table and enters the room by itself. When it is
 * minimized, the player stays in the room, and "Auto" plays on.
 */
export class FastWindow extends Listener {
  game!: FastGame;
  Areas!: readonly FastArea[];
  Chips!: readonly FastChip[];
  Cards!: readonly CardFace[];
  /** The layer of chips that fly to the areas. It shares their parent, since it uses their positions. */
  Thrown!: Flights;
  Balance!: Label;
  /** The clock of the betting time. Its ring shrinks as time runs out. */
  CountDown!: Node;
  Ring!: Sprite;
  Time!: Label;
  Repeat!: Button;
  /** Shown while "Auto" is on. */
  AutoRuns!: Node;
  Win!: Node;
  WinLabel!: Label;
  /** Shown instead of `Win` when the player has won many times the stake. */
  Great!: GreatWin;

  /** The room has let the player in. What the model has before that may be from an earlier visit. */
  private isIn = false;
  /** The index of the chip that a tap on an area stakes. */
  private chip = 0;
  /** The room has not yet answered the request to repeat the last stakes. */
  private isRepeating = false;

  protected override readonly events = {
    [RBFastGameEvent.GAME_RECONNECT]: this.refresh,
    [RBFastEvent.S2C_DEAL_FAST]: this.onDeal,
    [RBFastUIEvent.UI_EFFECT_START_BET]: this.onStartBet,
    [RBFastUIEvent.UI_EFFECT_STOP_BET]: this.onStopBet,
    [RBFastEvent.S2C_BET_FAST]: this.onBet,
    [RBFastEvent.S2C_REPEAT_BET_FAST]: this.onRepeated,
    [RBFastEvent.S2C_AUTO_PLAY_FAST]: this.refreshPlayer,
    [RBFastEvent.S2C_BET_BATCH_FAST]: this.refreshStakes,
    [RBFastEvent.TABLE_REPEAT_BET_ERROR]: this.onRefused,
    [RBFastEvent.S2C_SHOW_FAST]: this.onShow,
    [RBFastEvent.S2C_RESET_FAST]: this.onReset,
    [GameEvent.S2C_SEND_AVAILABLE_BALANCE]: this.refreshPlayer,
    // news of the table below
    [GameEvent.S2C_AB_SHOW]: this.refreshPlayer,
    [UserEvent.USER_WIN_MONEY]: this.refreshPlayer,
    [RBFastEvent.TABLE_REFRESH_TABLE_FAST]: this.enter,
    [RBFastEvent.S2C_LEAVE_SINGLE_FAST]: this.end,
    [RBFastEvent.S2C_DISMISS_ROOM_FAST]: this.end,
  };

  override onLoad(): void {
    this.Win.active = this.CountDown.active = this.AutoRuns.active = false;
    this.lay([], false);
    app.add('shown', this.enter, this);
    this.enter();
  }

  private enter(): void {
    if (lobby.roomIDFast !== 0) this.game.proxy.sendEnterRoom(lobby.roomIDFast);
  }
  private close(): void {
    closeWindow(this.game.window, this.node);
  }
  /** Called when the service has closed the room or removed the player from it. */
  private end(): void {
    this.close();
    say('TABLE_LOST');
  }

  // ---- taps

  onAreaClicked(_: Button, area: string): void {
    if (!this.isIn) return;
    const { model, proxy } = this.game;
    const chip = model.chips[this.chip] ?? 0;
    if (!model.checkRecharge()) WalletHelper.Instance.openRechargeAlert(COMPOSITE_MIN_RECHARGE, 0, false);
    else if (model.roomData.state !== Phase.BETTING) say('COMPOSITE_TIPS_WAIT');
    else if (model.total_fee < chip) WalletHelper.Instance.openRechargeAlert(chip);
    else proxy.sendBet(chip, Number(area));
  }
  onChipClicked(_: Button, chip: string): void {
    this.chip = Number(chip);
    this.refreshChips();
  }
  onRepeatClicked(): void {
    this.isRepeating = true;
    this.refreshPlayer();
    this.game.proxy.sendRepeatBet();
  }
  private onRepeated(): void {
    this.isRepeating = false;
    this.refreshPlayer();
  }
  /** "Auto" repeats the last stakes, so there must be some. */
  onAutoClicked(): void {
    const { model, proxy } = this.game;
    const { userData } = model;
    if (userData?.auto || userData?.repeat || model.getBetAmount() > 0) proxy.sendAutoPlay();
    else say('FAST_BET_FIRST');
  }
  onHelpClicked(): void {
    openWindow(this.game.rules);
  }
  onRecordsClicked(): void {
    openWindow(this.game.history);
  }
  onMinimizeClicked(): void {
    this.game.proxy.isOpenWindow = false;
    this.close();
  }
  onLeaveClicked(): void {
    this.game.proxy.sendLeave();
    this.game.proxy.forgetRoom();
    this.close();
  }

  // ---- the round

  /** Shows everything as it is in the room; closes if the player has gone on to another room. */
  private refresh(): void {
    const { model, proxy } = this.game;
    if (!proxy.checkRoomID(lobby.roomIDFast)) {
      this.close();
      return;
    }
    this.isIn = true;
    for (const [index, area] of this.Areas.entries()) {
      area.showOdds(toNumber(toRecord(model.bet_options[index]).x));
    }
    const isShown = model.show_card.length > 0;
    this.lay(model.show_card, isShown);
    this.showWinners(isShown);
    this.refreshChips();
    if (model.roomData.state === Phase.BETTING) this.onStartBet();
    else this.onStopBet();
  }
  /** The message has only cleared the player's own stakes: everybody's are cleared here. */
  private onReset(): void {
    this.game.model.refreshRoomRecord([]);
    this.refreshPlayer();
  }
  private onDeal(): void {
    this.showWinners(false);
    this.lay([], false);
    this.refreshPlayer();
  }
  private onStartBet(): void {
    const { Ring, Time, CountDown } = this;
    const seconds = this.game.model.getCountDown();
    CountDown.active = true;
    Ring.fillRange = -1;
    tweens.stopTarget(Ring);
    tween(Ring).to(seconds, { fillRange: 0 }).start();
    countDown(Time, seconds, (left) => (Time.text = left));
    this.onRepeated();
  }
  private onStopBet(): void {
    endCountDown(this.Time);
    this.CountDown.active = false;
    this.refreshPlayer();
  }
  private onBet({ detail }: BusEvent<{ bet_batch_data: readonly BetRecord[] }>): void {
    AudioHelper.Instance.playEffect(SoundPath.common_chip);
    for (const [area, { chips }] of detail?.bet_batch_data.entries() ?? []) {
      for (const [value] of chips) this.throwChip(value, area);
    }
    this.refreshPlayer();
  }
  private throwChip(value: number, area: number): void {
    const { Thrown, Areas, Chips, game } = this;
    const from = Chips[game.model.chips.indexOf(value)]?.node;
    const to = Areas[area]?.node;
    if (!from || !to) return;
    const chip = Thrown.lay({ x: from.x, y: from.parent?.y ?? 0 });
    const picture = chip.get(Sprite);
    if (picture) picture.path = `chip/${value}`;
    Thrown.fly(chip, { to, duration: FLIGHT, ease: ease.sineOut }, () => Thrown.free(chip));
  }

  private onShow(): void {
    const { show_card } = this.game.model;
    for (const [index, card] of this.Cards.entries()) {
      const turn = tween(card.node)
        .delay(2 * index * TURN)
        .to(TURN, { scaleX: 0 })
        .call(() => card.init(show_card[index] ?? 0, true))
        .to(TURN, { scaleX: 1 });
      if (card === this.Cards.at(-1)) {
        turn
          .call(() => this.showResult())
          .delay(CARDS_SEEN)
          .call(() => this.showJackpot());
      }
      turn.start();
    }
  }
  /** Called when the last card has been turned over. */
  private showResult(): void {
    const { model } = this.game;
    const { win_fee, total_fee } = model.declearData;
    if (win_fee > 0) model.total_fee = total_fee;
    tell(DozoZoduUIEvent.UI_ODDS_SHOW_WIN);
    this.showWinners(true);
    this.refreshPlayer();
    if (win_fee > 0) AudioHelper.Instance.playEffect(SoundPath.common_win);
    if (model.isJackpot) return;
    if (isGreat(win_fee, model.getBetAmount())) this.Great.show({ amount: win_fee });
    else if (win_fee > 0) this.showWin(win_fee);
  }
  private showJackpot(): void {
    const { isJackpot, declearData } = this.game.model;
    const { win_fee: amount } = declearData;
    if (!isJackpot) return;
    this.Great.show({
      amount,
      title: LanguageModel.getString('JACKPOT_CAPTION'),
      seconds: amount > 0 ? JACKPOT_WON : JACKPOT_SEEN,
    });
  }
  private showWin(amount: number): void {
    const { Win, WinLabel } = this;
    WinLabel.text = `+${inHundredths(amount)}`;
    tweens.stopTarget(Win);
    Object.assign(Win, { active: true, scale: 0 });
    tween(Win).to(0.2, { scaleX: 1, scaleY: 1 }).delay(WIN_SHOWN).set({ active: false }).start();
  }

  private lay(cards: readonly number[], isOpen: boolean): void {
    for (const [index, card] of this.Cards.entries()) {
      tweens.stopTarget(card.node);
      card.node.scaleX = 1;
      card.init(cards[index] ?? 0, isOpen);
    }
  }
  private showWinners(isShown: boolean): void {
    const { win_options } = this.game.model;
    for (const [index, area] of this.Areas.entries()) {
      area.showResult(isShown ? win_options.includes(index) : undefined);
    }
  }

  // ---- chips, stakes and balance

  private refreshChips(): void {
    const { chips } = this.game.model;
    for (const [index, chip] of this.Chips.entries()) chip.show(chips[index], index === this.chip);
  }
  private refreshPlayer(): void {
    const { userData, roomData, total_fee } = this.game.model;
    const auto = Boolean(userData?.auto);
    this.showBalance(total_fee);
    this.AutoRuns.active = auto;
    this.Repeat.interactable =
      roomData.state === Phase.BETTING && !auto && !this.isRepeating && Boolean(userData?.repeat);
    this.refreshStakes();
  }
  /** Leaves out a win that the table below has yet to show. */
  private showBalance(units: number): void {
    const table = scenes.current.getBelow(GameManager)?.Model;
    const balance = table?.shownOf(user.uid, units) ?? units;
    this.Balance.text = inHundredths(balance);
    for (const chip of this.Chips) chip.showPayable(balance);
  }
  private refreshStakes(): void {
    const { playerBetRecord, roomBetRecord } = this.game.model;
    for (const [index, area] of this.Areas.entries()) {
      area.showStakes(playerBetRecord[index]?.amount ?? 0, roomBetRecord[index]?.amount ?? 0);
    }
  }
  private onRefused({ detail }: BusEvent<{ bet_total: number }>): void {
    this.onRepeated();
    const { total_fee, bet_limit } = this.game.model;
    const needed = detail?.bet_total ?? 0;
    if (needed > bet_limit) say('COMPOSITE_BET_MAX', { num: bet_limit });
    else if (needed > total_fee) WalletHelper.Instance.openRechargeAlert(needed);
  }
}
