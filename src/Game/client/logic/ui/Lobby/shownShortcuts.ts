import type { Node } from '#engine';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { SingModel } from '../../../model/SingModel';
import { ClientSwitch, checkSwitch } from '../../../model/user';
import { WalletProxy } from '../../../model/WalletProxy';
import { ActiveModel } from '../../active/ActiveModel';
import { state as cashBack } from '../CashBackLose/CashBackLoseModel';
import { state as gifts, isOver } from '../NewPlayerGift/NewPlayerGiftModel';
import { state as tasks } from '../scripts/SevenDaysTaskModel';
import { state as contest } from '../TheCharits/TheCharitsModel';
import { TurnTableModel } from '../TurnTable/TurnTableModel';

/**
 * Whether each button in the bar at the lobby's foot is shown; undefined leaves it as it is. Code that
 * changes what is checked here calls `showShortcuts`. The offers after a game show and hide themselves, as
 * they do at a table.
 */
const rules: Readonly<Record<string, () => boolean | undefined>> = {
  BrokeButton: () => ActiveModel.Instance.brokeActiveData.isRunning,
  NewPlayerGiftButton: () => (gifts.GiftData ? !isOver(gifts.GiftData) : undefined),
  BonusButton: () => GlobalValue.getInstance().isCashGame,
  SigninButton: () =>
    SingModel.Instance.signDatas.length > 0 && checkSwitch(ClientSwitch.CLIENT_FUNC_SWITCH_SIGN),
  TurnTableButton: () => TurnTableModel.Instance.isOn,
  SevenDaysTaskButton: areSevenDaysOn,
  WeekTaskButton: () => tasks.DailyTaskData !== null,
  LoseBackButton: () => cashBack.ConfigArr.length > 0,
  ReferButton: () => GlobalValue.getInstance().isShowReferAndEarn,
  CouponsButton: () => GlobalValue.getInstance().isCashGame,
  TheCharits: () => contest.OpenStates.includes(1),
  WaterBillButton: () => WalletProxy.Instance.haveWaterBill,
};

/** The buttons that a new player gets with the service's first answers. */
export const USUAL: readonly string[] = [
  'NewPlayerGiftButton',
  'SigninButton',
  'TurnTableButton',
  'SevenDaysTaskButton',
  'WeekTaskButton',
  'LoseBackButton',
  'TheCharits',
];

/** Offers to new players, which end for good. */
const ends: Readonly<Record<string, () => boolean>> = {
  NewPlayerGiftButton: () => gifts.GiftData !== null && isOver(gifts.GiftData),
  SevenDaysTaskButton: () => tasks.SevenDaysTaskData?.task !== undefined && !areSevenDaysOn(),
};
export const hasEnded = (name: string): boolean => ends[name]?.() ?? false;

export function showShortcuts(bar: Node): void {
  for (const button of bar.children) button.active = rules[button.name]?.() ?? button.active;
}

/** By how many seconds the service's days begin earlier than the players'. */
const SHIFT = 9000;

function areSevenDaysOn(): boolean {
  const { end_time = 0, task } = tasks.SevenDaysTaskData ?? {};
  const left = end_time - (Math.floor(ConfigHelper.Instance.serviceTime / 1000) - SHIFT);
  return task !== undefined && left > 0;
}
