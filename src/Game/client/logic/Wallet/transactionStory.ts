import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { money } from './texts';
import { Kind, type Outcome, outcomeOf, sum, type Transaction } from './transactions';

/** A caption, by the id of its text, and what stands beside it. */
export type Fact = readonly [caption: string, value: string];

/** How a transaction went. */
export interface Story {
  readonly reason: string;
  /** Where the money came from or went. */
  readonly balance: Fact;
  /** The rest, once it is known. */
  readonly facts: readonly Fact[];
  /** Ids of texts: the steps through which a payment or a withdrawal goes. */
  readonly steps?: { readonly first: string; readonly second: string; readonly result: string };
}

const { getString } = LanguageModel;

/** Undefined for kinds of transactions that this client does not know. */
export const storyOf = (of: Transaction): Story | undefined => stories[of.type ?? 0]?.(of);

const stories: Readonly<Record<number, (of: Transaction) => Story>> = {
  [Kind.WON]: (of) => game(of, ['TDA_TO', getString('TDW_WCB')], '+'),
  [Kind.LOST]: (of) => game(of, ['TDW_FROM', getString('TDA_DCB')], '-'),
  [Kind.PAYMENT]: payment,
  [Kind.WITHDRAWAL]: withdrawal,
  [Kind.SPENT]: spent,
  [Kind.SPENT_ELSEWHERE]: spent,
};

function game(of: Transaction, balance: Fact, sign: string): Story {
  const facts: Fact[] = [
    ['TS_AMOUNT', sign + sum(of)],
    ['TDA_BONUS', sign + money(of.bonus ?? 0)],
  ];
  return { reason: of.subject ?? '', balance, facts };
}

function payment(of: Transaction): Story {
  const refund: readonly Fact[] = [
    ['TDW_RA', sum(of)],
    ['TDW_RT', getString('WB_BANK')],
  ];
  const facts: Readonly<Record<Outcome, readonly Fact[]>> = {
    done: [
      ['DE_DA', `+${sum(of)}`],
      ['WIT_WA', `+${money(of.bonus ?? 0)}`],
    ],
    pending: [],
    cancelled: refund,
    failed: refund,
  };
  const results = {
    done: 'RECENT_PROCESS3',
    pending: 'RECENT_PROCESS2',
    cancelled: 'BILL_CANCELLED',
    failed: 'COMMON_FAILED',
  };
  return {
    reason: getString('RECENT_PAYMENT'),
    balance: ['TDA_TO', getString('TDA_DCB')],
    facts: facts[outcomeOf(of)],
    steps: { first: 'RECENT_PROCESS1', second: 'RECENT_PROCESS2', result: results[outcomeOf(of)] },
  };
}

function withdrawal(of: Transaction): Story {
  const refund: readonly Fact[] = [
    ['TDW_RA', sum(of)],
    ['TDW_RT', getString('TDW_WCB')],
  ];
  const facts: Readonly<Record<Outcome, readonly Fact[]>> = {
    done: [
      ['TS_AMOUNT', sum(of)],
      ['TDA_TO', getString('WB_BANK')],
    ],
    pending: [],
    cancelled: refund,
    failed: refund,
  };
  const results = {
    done: 'RECENT_WITHDRAW_SUCCESS',
    pending: 'PEN_P',
    cancelled: 'BILL_CANCELLED',
    failed: 'TDW_WF',
  };
  return {
    reason: getString('TDW_BW'),
    balance: ['TDW_FROM', getString('TDW_WCB')],
    facts: facts[outcomeOf(of)],
    steps: { first: 'TDW_WFU', second: 'TDW_BIP', result: results[outcomeOf(of)] },
  };
}

function spent(of: Transaction): Story {
  const caption = {
    [MoneyType.CASH]: 'REFER_RULE_DEPOSIT',
    [MoneyType.WITHDRAW]: 'REFER_RULE_WITHDRAWAL',
    [MoneyType.BONUS]: 'TDA_BONUS',
  }[of.currency ?? 0];
  const facts: Fact[] = [[caption ?? 'TS_AMOUNT', `-${sum(of)}`]];
  return { reason: of.subject ?? '', balance: ['TDW_FROM', getString('TDA_DCB')], facts };
}
