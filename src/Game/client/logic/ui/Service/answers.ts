/** What players ask most. */
export const questions = {
  1: 'Withdrawal not reveived',
  2: 'Recharge not received',
  3: 'Modify phone number',
  4: 'OTP not received',
  5: 'Coupons problems',
} as const;

/** By question. */
export const answers: Readonly<Record<string, string>> = {
  1: 'Your withdrawal is now in your account or your account has not withdrawal record.',
  2: "We can't confirm your question,please concact our customer service",
  3: 'in the lobby, click on the avatar- click Edit Phone to change the phone number',
  4: 'please try to send again, network delay may cause OTP not received',
  5: 'take 999 cards as an example, you will get 500Deposit + 300Bonus immediately after purchasing 999 coupons, 70Deposit per day for the next 10 days, spend 999 to get1500, suitable for players who play every day.',
};
