import { type ArmatureDisplay, FOREVER, type Label, type Node, tween, tweens } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { MarqueeEvent } from '#src/Game/client/global/enum/game/Event';
import type { Common } from '#src/Game/client/model/CommonModel';
import { toRecord, toUnits } from '#src/Game/client/model/common/record';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { DozoZoduGameEvent } from './DozoZoduEvent';

/** How far above the visible area the banner waits. */
const ABOVE = 100;
const SLIDE = 0.2;
const SHOWN = 6;
const LABEL_DELAY = 0.5;
const LABEL_WAY = 50;

type News = InstanceType<typeof Common.MarqueeData>;

/** The banner that comes down when players have won the jackpot, unless its room is open; a tap opens it. */
export class DozoZoduMarquee extends Listener {
  Panel!: Node;
  Back!: ArmatureDisplay;
  Title!: ArmatureDisplay;
  MoneyLabel!: Label;
  PlayerLabel!: Label;
  /** Shown in place of the labels where they have no text. */
  Caption!: Node;
  /** The game whose news it tells. */
  Cls = -1;

  private LablePosX = 0;

  protected override readonly events = { [MarqueeEvent.PUSH_MESSAGE]: this.onMessage };

  override onLoad(): void {
    this.Panel.y = this.hiddenY;
    this.Panel.active = false;
    this.LablePosX = this.MoneyLabel.node.x;
  }

  onPanelClicked(): void {
    tell(DozoZoduGameEvent.GAME_JOIN_MARQUEE);
  }

  private onMessage({ detail = [] }: BusEvent<readonly News[]>): void {
    if (UIHelper.Instance.isOpenMaskLayer(UIPath.DozoZodu)) return;
    const news = detail.find(({ rtype = '' }) => Number.parseInt(rtype, 10) === this.Cls);
    if (news) this.PlayMarquee(news);
  }

  PlayMarquee({ param }: News): void {
    const { Panel, Back, Title, MoneyLabel, PlayerLabel } = this;
    const { cash, player } = toRecord(param);
    MoneyLabel.text = LanguageModel.getString('DOZOZODU_JACKPOT', { cash: toUnits(cash) });
    PlayerLabel.text = LanguageModel.getString('DOZOZODU_WON_BY', { player: String(player) });
    this.Caption.active = MoneyLabel.text === '';

    tweens.stopTarget(Panel);
    Object.assign(Panel, { y: this.hiddenY, active: true });
    Back.node.active = Title.node.active = false;
    for (const { node } of [MoneyLabel, PlayerLabel]) {
      tweens.stopTarget(node);
      Object.assign(node, { x: this.LablePosX - LABEL_WAY, opacity: 0 });
    }
    tween(Panel)
      .to(SLIDE, { y: 0 })
      .call(this.open)
      .delay(SHOWN)
      .to(SLIDE, { y: this.hiddenY })
      .call(() => {
        Title.node.active = Panel.active = false;
      })
      .start();
  }

  private readonly open = (): void => {
    const { Back, Title, MoneyLabel, PlayerLabel, LablePosX } = this;
    Back.node.active = Title.node.active = true;
    Back.armature = Title.armature = 'Armature';
    Back.play('animation_loop', FOREVER);
    Title.play('animation_jackpot_fall', 1, () => Title.play('animation_jackpot_streamer', FOREVER));
    for (const { node } of [MoneyLabel, PlayerLabel]) {
      tween(node).delay(LABEL_DELAY).to(0.1, { x: LablePosX, opacity: 255 }).start();
    }
  };
  private get hiddenY(): number {
    return this.Panel.height + ABOVE;
  }
}
