import { expect, test } from 'vitest';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { states } from '../../standin/console';
import { inTurn, press } from './driver';
import { ANSWERS, money, tryAnswer } from './money';
import { useHands } from './testing';

const hands = useHands();

// `tools/cuts.ts` tries each of them with every answer
const cases = Object.entries(money).map(
  ([name, purchase], i) => [name, ANSWERS[i % ANSWERS.length] ?? 'lost', purchase] as const,
);
test.each(cases)(
  '"%s", tapped three times with its answer %s, is carried out once, and the player is told',
  async (_, answer, purchase) => {
    expect(await tryAnswer(hands(), purchase, answer)).toEqual([]);
  },
);

test('after a withdrawal without an answer, the next attempt opens the bill and orders nothing', async () => {
  const { player, service, pass, restart } = hands();
  states.winner?.(player, service.world);
  service.troubles.order({ request: 'withdlg', kind: 'lost', times: 1 });
  const rest = () => pass(1);
  const withdraw = inTurn(rest, press('Withdraw', 'Gold 500'), rest, press('WithdrawButton'), rest);
  await withdraw(hands());
  await restart();
  await withdraw(hands());
  expect([player.withdrawals.length, UIHelper.Instance.isOpenMaskLayer(UIPath.WaterBill)]).toEqual([1, true]);
});
