import { setKind } from '#kit';
import type { HandPlaces } from '#src/Game/client/component/groupPlaces';
import { GroupType, MoneyType, PlayType } from '#src/Game/client/global/enum/game/Game';
import { MATCH, OVER, SPLIT, WAIT } from '#src/Game/client/global/rounds';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { isTournament, type Play } from '#src/Game/client/model/Play';
import { playName } from '#src/Game/client/model/playName';
import { balanceIn } from '#src/Game/client/model/wallet';
import { inHundredths } from '#src/Game/fromework/global/TNumber';
import { hideOrdered } from '../../active/resultOffers';
import type { TableBoard } from '../TableBoard';

const SEQUENCES: readonly GroupType[] = [GroupType.Sequence, GroupType.PureSequence];

/** Where the prize stands: below the piles, and before a round above the countdown. */
const PRIZE = { round: -25, countdown: 92 } as const;
const COUNTS_DOWN: readonly (number | undefined)[] = [WAIT, MATCH, SPLIT];

/** What stands around the table: the room, the player's money and score, and which buttons can be pressed. */
export class RoomPanel {
  constructor(private readonly table: TableBoard) {}

  refreshLabel(): void {
    const { table } = this;
    const { room, play } = table;
    const { rid = 0, base = 0, bonus = 0 } = room.roomData;
    // after the last round the service counts one more
    const round = (room.roomData.round ?? 0) - Number(room.optData.state === OVER);
    const hasPrize = isTournament(play?.cls);
    const symbol = LanguageModel.getString('COMMON_RUPEE');
    const isPractice = play?.currency === MoneyType.PRACTICE;

    table.Room_Base_Lab.text = (play?.currency === MoneyType.CASH ? symbol : '') + inHundredths(base);
    table.Room_Base_Icon.active = isPractice;
    table.Room_Name_Lab.text = play ? nameOf(play, round) : '';
    table.Room_Id_Lab.text = withRound(String(rid), round);
    if (table.Room_Id_Lab.node.parent) table.Room_Id_Lab.node.parent.active = rid > 0;

    const [money, practice, points] = table.Room_Wallet_Node;
    money.node.active = !isPractice;
    money.text = play ? symbol + balanceIn(play.currency) : '';
    practice.node.active = isPractice;
    practice.text = room.own?.practice ?? 0;
    this.refreshPoints();
    if (points.node.parent) points.node.parent.active = hasPrize;

    table.BonusNode.active = hasPrize;
    table.BonusNode.y = COUNTS_DOWN.includes(room.optData.state) ? PRIZE.countdown : PRIZE.round;
    table.Bonus.text = bonus || '';
    table.ScoreBoardButton.node.active = hasPrize;
    hideOrdered(table);
  }

  /** Shows the player's points at a pool or deals table. */
  refreshPoints(): void {
    const { room, Room_Wallet_Node } = this.table;
    Room_Wallet_Node[2].text = LanguageModel.getString('TABLE_PTS', { num: room.own?.tscore ?? 0 });
  }

  refreshScore({ groups, hasPureSequence }: HandPlaces): void {
    const { table } = this;
    const total = groups.reduce((sum, { score }) => sum + score, 0);
    const sequences = groups.filter(({ type }) => SEQUENCES.includes(type)).length;
    table.SequenceBulb.refreshBulb(hasPureSequence, sequences, total, table.room.roomData.mcard ?? 0);
    this.showScore(Math.min(total, table.maxScore));
  }
  showScore(score: number): void {
    this.table.Room_Score_Lab.text = LanguageModel.getString('TABLE_SCORE', { num: score });
  }

  refreshBottomBtns(): void {
    const { room, hand, play, DropBtn, DiscardBtn, FinishBtn, GroupBtn } = this.table;
    const picked = hand._selectCards.length;
    const canThrow = room.checkDiscard() && picked === 1;
    DropBtn.interactable = room.checkDrop() && picked === 0 && play?.cls !== PlayType.RUMMY_DEALS;
    DiscardBtn.interactable = canThrow;
    FinishBtn.interactable = canThrow;
    GroupBtn.interactable = picked > 1;
    const [card] = hand._selectCards;
    const isWinning = canThrow && card !== undefined && hand.winsWithout(card);
    this.table.FinishLight.active = isWinning;
    setKind(DiscardBtn, isWinning ? 'teal' : 'gold');
    setKind(FinishBtn, isWinning ? 'gold' : 'teal');
  }

  /** For a player who has to declare, that button takes the place of "Discard" and "Finish". */
  showDeclare(visible: boolean): void {
    const { DeclareBtn, DiscardBtn, FinishBtn } = this.table;
    DeclareBtn.active = visible;
    DiscardBtn.node.active = !visible;
    FinishBtn.node.active = !visible;
  }
}

const withRound = (text: string, round: number): string => (round ? `${text}-${round}` : text);

function nameOf(play: Play, round: number): string {
  const { cls, deals_round } = play;
  const name = playName(play);
  if (cls === PlayType.RUMMY_POOL) return withRound(name, round);
  if (cls !== PlayType.RUMMY_DEALS) return name;
  if (round > deals_round) return LanguageModel.getString('ROOM_NAME_TIEBREAKER');
  return round ? `${name}-${round}/${deals_round}` : name;
}
