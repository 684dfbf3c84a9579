import { Button, clone, ease, handler, Label, type Node, type Seconds, tween } from '#engine';
import { coinAni } from '#src/Game/client/component/coinAni';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { getTimeByTimeStamp } from '#src/Game/fromework/global/TDate';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { countDown, endCountDown } from '../../../component/countDown';
import { BundleConfig } from '../../../global/enum/game/Const';
import { LobbyEvent } from '../../../global/enum/game/Event';
import { LanguageModel } from '../../../model/LanguageModel';
import type { CashBackTier } from './CashBackLoseModel';
import * as CashBackLoseModel from './CashBackLoseModel';

const ROWS = [1, 2, 3, 4, 5, 6];
const EMPTYING: Seconds = 0.5;
/** How far the amount and its heading move down when the line below them is hidden. */
const DOWN = 18;

/**
 * Shows what part of the player's losses comes back, and pays out yesterday's part. The page's prefab names
 * no component: this one is attached as the page opens, and finds its nodes by name.
 */
export class CashBackLose extends Listener {
  private isRefresh = false;
  /** From the tap until the page shows what is left. */
  private isClaiming = false;
  private parts!: ReadonlyMap<string, Node>;
  /** The amount and its heading, each with its original y. */
  private places!: readonly (readonly [Node, number])[];

  protected override readonly events = { [LobbyEvent.LOBBY_NEW_DAY]: this.onRefreshClick };

  override onLoad(): void {
    this.parts = this.node.names();
    this.places = ['Cash', 'desc1'].map((name) => [this.part(name), this.part(name).y]);
    const buttons = {
      btngreen: 'onGetReward',
      genxin: 'onRefreshClick',
      CloseButton: 'onBackClicked',
    } as const;
    for (const [name, method] of Object.entries(buttons)) {
      const button = this.part(name).get(Button);
      if (button) button.clicks = [handler<CashBackLose>(this, method)];
    }
    const panel = this.part('BrokeActivePanel');
    panel.scale = 0.98;
    tween(panel).to(0.6, { scale: 1 }, ease.elasticOut).start();
  }
  override start(): void {
    this.draw();
    this.onRefreshClick();
  }

  /** Asks for the data again, one request at a time. */
  onRefreshClick(): void {
    if (this.isRefresh) return;
    this.isRefresh = true;
    this.ask(() => {
      this.isRefresh = false;
    });
  }
  private ask(answered: () => void): void {
    CashBackLoseModel.getLoseReturnData(() => {
      if (!this.isValid) return;
      this.draw();
      this.startTime(CashBackLoseModel.state.CashBackLoseData.count_down);
    }, answered);
  }

  onGetReward(): void {
    if (this.isClaiming) return;
    this.isClaiming = true;
    const finish = () => {
      if (!this.isValid) return;
      this.ask(() => {
        this.isClaiming = false;
      });
    };
    CashBackLoseModel.receiveReturnLoseAmount(() => {
      if (!this.isValid) return;
      const coin = this.node.add(clone(this.part('qian')), 10);
      this.empty();
      coinAni(coin, this.part('light'), this.node, () => {
        coin.destroy();
        finish();
      });
    }, finish);
  }

  onBackClicked(): void {
    tween(this.part('BrokeActivePanel'))
      .to(0.2, { scale: 0.98 }, ease.sineOut)
      .call(() => {
        UIHelper.Instance.removeMaskLayerBundlle(BundleConfig.Cashbacklose, this.node);
        tell(LobbyEvent.REFRESH_ROT, { taskType: 3 });
      })
      .start();
  }

  private draw(): void {
    const { CashBackLoseData: data, ConfigArr: tiers } = CashBackLoseModel.state;
    const isCounting = data.status === 0;
    for (const row of ROWS) this.showTier(row, tiers[row - 1]);
    this.write('number', data.return_amount);
    this.write('desc1', LanguageModel.getString(isCounting ? 'CASHBACK_TODAY' : 'CASHBACK_YESTERDAY'));
    for (const name of ['desc2', 'genxin', 'btngray']) this.part(name).active = isCounting;
    this.part('btngreen').active = !isCounting;
    for (const [node, y] of this.places) node.y = isCounting ? y : y - DOWN;
  }

  private showTier(row: number, tier: CashBackTier | undefined): void {
    const item = this.part(`item${row}`);
    item.active = tier !== undefined;
    if (!tier) return;
    const [from, rate] = ['num1', 'num2'].map((name) => item.names().get(name)?.get(Label));
    if (from) from.text = `${tier.lose_min}+`;
    if (rate) rate.text = `${tier.return_rate}%`;
  }

  /** Counts down until today's part is known; the last second shows 0. */
  private startTime(seconds: Seconds): void {
    endCountDown(this);
    if (seconds <= 0) return;
    countDown(this, seconds + 1, (left) => {
      this.write('timeLabel', getTimeByTimeStamp(Math.max(0, left - 1)));
      if (left === 0) this.onRefreshClick();
    });
  }

  /** The amount runs down while its coins fly. */
  private empty(): void {
    const { return_amount: amount } = CashBackLoseModel.state.CashBackLoseData;
    tween(this.part('number'))
      .progress(EMPTYING, (share) => this.write('number', Math.ceil(amount * (1 - share))))
      .start();
  }

  private part(name: string): Node {
    const node = this.parts.get(name);
    if (!node) throw new Error(`the page has no "${name}"`);
    return node;
  }
  private write(name: string, text: string | number): void {
    const label = this.part(name).getBelow(Label);
    if (label) label.text = text;
  }
}
