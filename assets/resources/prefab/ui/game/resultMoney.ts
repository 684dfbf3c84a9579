import { color, picture, row, text } from '#kit';

/** The money in a row of a result: an amount beside its coin, and the part of a loss that the bonus paid. */
export function resultMoney(width: number) {
  const money = () => text('number', '', { maxWidth: width });
  const [Cash, Gold] = [money(), money()];
  const Bonus = text('label', '', { size: 18, maxWidth: 120, color: color.soft });
  const beside = { gap: 5, height: 38 };
  return {
    Cash,
    CashNode: row(beside, picture('chip/rupee', { width: 26, height: 28 }), Cash),
    Gold,
    GoldNode: row(beside, picture('chip/coin', { width: 26, height: 28 }), Gold),
    Bonus,
    BonusNode: row({ gap: 5, height: 24 }, picture('props/gift', { width: 22, height: 22 }), Bonus),
  };
}

/** The colours of a row's texts, by whose it is, and of its amounts. */
export const resultColors = {
  WinColor: color.main,
  LoseColor: color.soft,
  GainColor: color.win,
  LossColor: color.loss,
} as const;
