import { Component, type Label, type Node, type Sprite } from '#engine';
import { color, shine } from '#kit';
import { MoneyType } from '../../../global/enum/game/Game';
import type { Common } from '../../../model/CommonModel';
import { LanguageModel } from '../../../model/LanguageModel';
import { SingModel } from '../../../model/SingModel';
import { WalletProxy } from '../../../model/WalletProxy';

const [DUE, COLLECTED] = [1, 2];
const [SMALL, BIG] = [1, 2];
/** The scale of the jar and the amount on the day that is due. */
const LARGER = 1.12;
/** The scale of the big jar, whose handles need room. The last one of the week is larger. */
const BROAD = 0.84;
const BROADEST = 0.91;
const LAST = 6;

/** A day's jar. */
export class SigninItem extends Component {
  Back!: Sprite;
  SmallJar!: Sprite;
  BigJar!: Sprite;
  Tick!: Node;
  Day!: Label;
  Money!: Label;
  /** Below the amount: says that it is a bonus, and is empty otherwise. */
  Kind!: Label;
  /** The background of the day that is due, and that of the others. */
  Backs!: readonly [string, string];
  /** Pictures of a jar: closed, and full of coins. */
  SmallJars!: readonly [string, string];
  BigJars!: readonly [string, string];

  refresh({ is_signed, jar_type, currency, amount }: Common.SignData, index: number): void {
    const isDue = is_signed === DUE;
    const isLit = isDue || is_signed === COLLECTED;
    this.Back.path = this.Backs[isDue ? 0 : 1];
    this.SmallJar.path = this.SmallJars[isLit ? 1 : 0];
    this.BigJar.path = this.BigJars[isLit ? 1 : 0];
    this.SmallJar.node.active = jar_type === SMALL;
    this.BigJar.node.active = jar_type === BIG;
    this.Tick.active = is_signed === COLLECTED;
    this.Day.text = `${LanguageModel.getString('SIGNIN_DAY_NUMBER')}${index + 1}`;
    this.Money.text = `${LanguageModel.getString('COMMON_RUPEE')}${amount}`;
    this.Kind.text = currency === MoneyType.BONUS ? LanguageModel.getString('SIGNIN_BONUS') : '';
    this.Money.gradient = isLit ? shine.gold : null;
    this.Money.node.color = isLit ? color.white : color.soft;
    this.SmallJar.node.scale = this.Money.node.scale = isDue ? LARGER : 1;
    this.BigJar.node.scale = (index === LAST ? BROADEST : BROAD) * this.SmallJar.node.scale;
  }

  /** Called when the reward has been collected: the days and the balance have changed. */
  signin(day: Common.SignData, index: number): void {
    this.refresh(day, index);
    SingModel.Instance.sendGetUserSigned();
    WalletProxy.Instance.sendGetUserWallet();
  }
}
