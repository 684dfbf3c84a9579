import { bindings, onRestart } from '#engine';
import { say } from '#src/Game/client/global/say';
import { single } from '#src/Game/fromework/global/single';
import { EventHelper, tell } from '../../fromework/global/event/EventHelper';
import type { BusEvent } from '../../fromework/global/event/EventWorker';
import { inHundredths } from '../../fromework/global/TNumber';
import { isRecord } from '../../fromework/global/TObj';
import { ReferEvent, UserEvent } from '../global/enum/game/Event';
import { C2S } from '../global/enum/net/C2S';
import { S2C } from '../global/enum/net/S2C';
import { Common } from './CommonModel';
import { toInteger, toNumber, toRecord } from './common/record';
import { send } from './requests';
import { updateUser, user } from './user';
import type { QuestionAction } from './wallet/questions';
import { account, ask, moveMoney, type Reply } from './wallet/service';

const start = { total: 0, invite: 0, deposit: 0 };
/** What the player has earned by inviting, in units. Screens watch it under "referearn". */
const referearnData = { ...start };
bindings.add('referearn', referearnData);
onRestart(() => updateEarnings(start));

function updateEarnings(earned: Readonly<typeof start>): void {
  for (const [field, value] of Object.entries(earned)) bindings.set(`referearn.${field}`, value);
}

/** "Refer and Earn": a player who invites a friend earns on what the friend does. */
export class ReferearnProxy {
  static get Instance(): ReferearnProxy {
    return single(ReferearnProxy);
  }

  readonly referRuleData = new Common.ReferRuleData();
  readonly referMyBonusData = new Common.ReferMyBonusData();
  readonly referralsData = new Common.ReferralsData();
  readonly referRankData = new Common.ReferRankData();
  /** The player's place in the ranking, from 1; -1: none. */
  selfRank = -1;
  shareUrl = '';
  shareContent = '';

  Init(): void {
    const { Net } = EventHelper.Instance;
    Net.bind(S2C.USER.BIND_INVITE, this._onBindInvite, this);
    Net.bind(S2C.USER.GET_SHARE_URL, this._onGetShareUrl, this);
  }

  // ---- the game service

  sendBindInvite(inviter: string): void {
    send(C2S.USER_BIND_INVITE, { invite_uid: inviter });
  }
  /** The event has no payload if binding has failed. */
  private _onBindInvite({ detail }: BusEvent): void {
    const { c } = toRecord(detail);
    if (toInteger(c) === 1) updateUser({ isBinding: true });
    tell(UserEvent.USER_BIND_INVITE, c);
  }

  sendGetShareUrl(): void {
    send(C2S.USER_GET_SHARE_URL);
  }
  private _onGetShareUrl({ detail }: BusEvent): void {
    const { share_url, share_content } = toRecord(detail);
    this.shareUrl = String(share_url ?? '');
    this.shareContent = String(share_content ?? '');
    tell(UserEvent.USER_GET_SHARE_URL);
  }

  // ---- the wallet service

  sendGetRules(): void {
    askRefer('getRules', {}, 'REFER_NO_RULES', (reply) => {
      this.referRuleData.refresh(reply);
      tell(ReferEvent.REFER_GETRULE_SUCCESS);
    });
  }
  sendGetTotalAmount(): void {
    askRefer('getTotalAmount', {}, 'REFER_NO_AMOUNT', ({ data }) => {
      const { total_invite_bonus, total_deposit_bonus } = toRecord(data);
      const [invite, deposit] = [toNumber(total_invite_bonus), toNumber(total_deposit_bonus)];
      updateEarnings({ total: inHundredths(invite + deposit), invite, deposit });
      tell(ReferEvent.REFER_GETTOTALAMOUNT_SUCCESS);
    });
  }
  sendGetMyBonus(days: number): void {
    askRefer('getMyBonus', { days }, 'REFER_NO_BONUS', (reply) => {
      this.referMyBonusData.refresh(reply);
      tell(ReferEvent.REFER_GETBONUS_SUCCESS);
    });
  }
  sendGetReferrals(page: number, orders: unknown, pageSize = 10): void {
    askRefer('getReferrals', { page, orders, pageSize }, 'REFER_NO_FRIENDS', (reply) => {
      this.referralsData.refresh(reply);
      tell(ReferEvent.REFER_GETRALS_SUCCESS);
    });
  }
  sendGetRank(): void {
    askRefer('getRank', {}, 'REFER_NO_RANKING', (reply) => {
      this.referRankData.refresh(reply);
      const place = this.referRankData.data.rankList.findIndex(({ uid }) => uid === user.uid);
      this.selfRank = place < 0 ? -1 : place + 1;
      tell(ReferEvent.REFER_GETRANK_SUCCESS);
    });
  }

  // ---- the player's team

  sendGetTeamInfo(answered: (team: Common.Team) => void): void {
    ask('getteaminfo', { uid: user.uid }, ({ result }) => {
      const team = new Common.Team(result);
      if (isRecord(result) && team.status !== 0) answered(team);
      else console.log(`no team, status=${team.status}`);
    });
  }
  /** `amount` is in units. `claimed` gets undefined if the claim has failed. */
  sendReceiveCommission(amount: number, claimed: (claim?: Common.Commission) => void): void {
    moveMoney('receiveCommission', { uid: user.uid, receive_commission: amount }, (outcome) => {
      if (outcome.kind !== 'done') claimed();
      else claimed(new Common.Commission({ ...toRecord(outcome.reply.result), msg: outcome.reply.msg }));
    });
  }
}

/** `refused` is the text shown for a refusal. An answer that can't be read is ignored. */
function askRefer(action: QuestionAction, data: object, refused: string, take: (reply: Reply) => void): void {
  ask(action, { ...account(), ...data }, take, (code) => {
    if (code !== undefined) say(refused);
  });
}
