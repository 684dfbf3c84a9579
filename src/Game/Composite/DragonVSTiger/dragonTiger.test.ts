import { expect, test } from 'vitest';
import { scenes } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { ErrorCode, PlayType } from '#src/Game/client/global/enum/game/Game';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { lobby } from '#src/Game/client/model/lobby';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { settled, tap } from '#src/headless/testing';
import { CompositeCard } from '../Common/Component/CompositeCard';
import { all, BETWEEN, bet, play, reconnect } from '../Common/testing';
import { CompositeUI } from '../Common/UI/CompositeUI';
import { Phase } from '../Common/Utils/CompositeStruct';
import { ChangeTable } from './Script/ChangeTable';
import { ChooseBetChipDT } from './Script/ChooseBetChipDT';
import { DTDealer } from './Script/DTDealer';
import { DTModel } from './Script/DTModel';

const open = () => play(PlayType.GAME_DRAGON_VS_TIGER);

test('cards go from the shoe over the table to the pile, which becomes the new shoe', async () => {
  const { table, until } = await open();
  const dealer = table.part(DTDealer);
  const counts = () => [dealer.DealerCount.text, dealer.DiscardCount.text].map(Number);
  const cards = () => all(CompositeCard).filter(({ node }) => node.active).length;
  until(BETWEEN);
  table.play(1);
  const [shoe = 0, pile = 0] = counts();
  expect([shoe + pile, cards()]).toEqual([52, 0]);
  until(Phase.BETTING);
  expect([counts(), cards()]).toEqual([[shoe - 3, pile + 1], 2]);
  reconnect();
  table.play(0.1);
  expect([counts(), cards()]).toEqual([[shoe - 3, pile + 1], 2]);
  table.order('shuffle', {});
  until(BETWEEN);
  table.play(0.5);
  expect(dealer.DragonBonus.node.active).toBe(true);
  table.play(1.5);
  expect([dealer.DragonBonus.node.active, counts()]).toEqual([false, [52, 0]]);
});

test('the bar shows the chips of the room; a free room refuses some and offers a deposit', async () => {
  const { table, until, ordered } = await open();
  const bar = table.part(ChooseBetChipDT);
  /** For each chip, whether it is grey and whether it is lifted. The last one is beyond the balance. */
  const look = () => bar.ChipNodeArr.map(({ Background, Lift }) => [Background.gray, Lift.y > 0]);
  const press = (index: number) => {
    tap(bar.ChipNodeArr[index]!.node);
    table.play(0.1);
  };
  const offer = () => UIHelper.Instance.isOpenMaskLayer(UIPath.RechargeAlertHundreds);
  press(2);
  expect([bar.ChipIndex, look()[2]]).toEqual([2, [false, true]]);
  ordered({ win: [0] });
  table.order('free', { refuse: [1000, 5000] });
  table.play(0.1);
  expect(look().map(([isGrey]) => isGrey)).toEqual([false, false, false, true, true]);
  press(4);
  await settled();
  expect([offer(), bar.ChipIndex]).toEqual([true, 2]);
  const panel = UIHelper.Instance.getMaskLayer(UIPath.RechargeAlertHundreds);
  if (panel) UIHelper.Instance.removeMaskLayer(panel);
  bet(0);
  expect(table.sent('bet')).toMatchObject([{ fee: 200_000, option: 0 }]);
  table.order('free', { refuse: [200, 1000, 5000] });
  table.play(0.1);
  bet(0);
  expect([table.sent('bet').at(-1), bar.ChipIndex]).toMatchObject([{ fee: 50_000 }, 1]);
  reconnect();
  table.play(0.1);
  // a deposit that the player has paid on a web page
  const { world, clock } = table.house;
  const time = clock.now();
  const goods = { cash: 100_000, bonus: 0 };
  const { player } = table.guest;
  world.deposits.set('1', { player, amount: 100_000, goods, time, until: time, paid: time });
  EventHelper.Instance.Global.emit(WalletEvent.RECHARGE_CLOSE_WEBVIEW);
  table.play(0.1);
  expect([look().map(([isGrey]) => isGrey), bar.ChipIndex]).toEqual([[false, false, false, false, true], 2]);
  until(Phase.RESULT);
  const chips = { room_id: lobby.roomID, bet_fee_currency: [1000, 2000, 3000, 10_000, 50_000] };
  EventHelper.Instance.Net.emit(S2C.GAME.ROOM_HUNDRED_AMOUNT_BET, chips);
  until(BETWEEN);
  until(Phase.BETTING);
  bet(1);
  expect(table.sent('bet').at(-1)).toMatchObject({ fee: 3000, option: 1 });
});

test('the back button offers other tables, but a player with a bet on this one cannot switch', async () => {
  const { table, until } = await open();
  const back = async () => {
    for (let n = 0; n < 3; n++) table.part(CompositeUI).onBackClick();
    await settled();
    table.play(0.4);
    return all(ChangeTable);
  };
  const [panel, ...others] = await back();
  if (!panel) throw new Error('no panel');
  expect([others, table.sent('get_switch_tables').length]).toEqual([[], 1]);
  expect(Number(panel.TableLayout[0]?.PeopleLabel.text)).toBeGreaterThan(0);

  panel.UpdateTable();
  panel.UpdateTable();
  expect(table.client.tips).toEqual(['Please do not refresh frequently']);
  until(Phase.BETTING);
  table.guest.ask('Room.bet', { fee: 10_000, option: 0 });
  table.play(0.1);
  panel.onTableClick(null, '1');
  expect(table.sent('switch_hundred_table')).toEqual([]);
  until(BETWEEN);
  until(Phase.DEALT);

  // after a refusal the player may close the panel again
  const here = lobby.roomID;
  panel.onTableClick(null, '1');
  panel.onClose();
  panel.onBackClick();
  table.play(0.3);
  expect([panel.isValid, table.sent('leave')]).toEqual([true, []]);
  EventHelper.Instance.Net.emit(S2C.ERROR.ERROR_CODE, { c: ErrorCode.DATA_INVALID });
  table.play(0.1);
  await settled();
  table.play(0.3);
  expect([lobby.roomID !== here, DTModel.Instance.bet_options.length]).toEqual([true, 3]);
  expect(scenes.current.getAll(ChangeTable)).toEqual([]);
});
