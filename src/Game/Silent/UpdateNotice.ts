import { type Button, Component, clone, Label, loop, type Node } from '#engine';
import { slideIn, slideOut } from '../client/component/pop/slide';
import { MoneyType } from '../client/global/enum/game/Game';
import { type Sent, toNumber } from '../client/model/common/record';
import { LanguageModel } from '../client/model/LanguageModel';
import { UpdateModel } from '../client/model/UpdateModel';
import * as TNumber from '../fromework/global/TNumber';
import { UIHelper } from '../fromework/helper/UIHelper';

const MAY_WAIT = 1;

/** The window that tells what an update brings, and asks whether the player wants it now. */
export class UpdateNotice extends Component {
  Title!: Label;
  Content!: Label;
  LblLeft!: Label;
  LblRight!: Label;
  AlertPanel!: Node;
  ScrollContent!: Node;
  /** The template of a section. It has a "Title", and a "Content" that is copied for each line. */
  Item!: Node;
  Buttons!: Node;
  LeftButton!: Node;
  RightButton!: Node;
  CloseButton!: Button;

  private onClose: ((isUpdate: boolean) => void) | undefined;

  show(withButtons: boolean, onClose: (isUpdate: boolean) => void): void {
    const { hotUpdateNotice: notice, hotUpdateSize } = UpdateModel.Instance;
    this.onClose = onClose;
    this.Title.text = notice?.notice_title ?? '';
    this.LeftButton.active = notice?.hot_update_type === MAY_WAIT;
    this.Buttons.active = withButtons;
    this.CloseButton.node.active = !withButtons;
    this.LblLeft.text = LanguageModel.getString('GENG_XIN_SHAOHOU');
    this.LblRight.text = LanguageModel.getString('GENG_XIN_QUEDING');
    this.Content.text = LanguageModel.getString('GENG_XIN_NEIRONG', {
      updateSize: TNumber.changeBytes(hotUpdateSize),
      reward: rewardText(notice?.reward ?? {}),
    });
    this.ScrollContent.destroyChildren();
    const sections = notice?.notice_list ?? [];
    for (const { title, content } of sections) this.addSection(title, content);
    if (!sections.length) this.Content.node.y = 0;
    slideIn(this.node, this.AlertPanel);
  }

  /** 'yes': update now. */
  onAnswer(_: Button, answer: string): void {
    const { onClose } = this;
    if (!onClose) return;
    this.onClose = undefined;
    slideOut(this.node, this.AlertPanel, () => {
      loop.guard(() => onClose(answer === 'yes'));
      UIHelper.Instance.removeMaskLayer(this.node);
    });
  }

  private addSection(title: string, lines: readonly string[]): void {
    const section = clone(this.Item);
    const line = section.child('Content');
    write(section.child('Title'), title);
    for (const text of lines) if (line) write(section.add(clone(line)), text);
    section.active = true;
    this.ScrollContent.add(section);
  }
}

function write(node: Node | null, text: string): void {
  const label = node?.get(Label);
  if (!label) return;
  label.text = text;
  label.node.active = true;
}

function rewardText(reward: Sent): string {
  const parts = REWARDS.filter(([type]) => toNumber(reward[type]) !== 0).map(
    ([type, name]) => `${reward[type]}${name}`,
  );
  if (!parts.length) return LanguageModel.getString('GENGXIN_ONE');
  const updatemoney = parts.join(' & ');
  return LanguageModel.getString('GENG_XIN_NEIRONG_REWARD', { updatemoney });
}

const REWARDS = [
  [MoneyType.CASH, 'Cash'],
  [MoneyType.BONUS, 'Bonus'],
] as const;
