import { beforeEach, expect, it, vi } from 'vitest';
import { bindings } from '#engine';
import { endRun } from '#src/engine/restart';
import { GameConfig } from '#src/GameConfig';
import type { SentRequest } from '#src/headless/http';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, useHeadless } from '#src/headless/testing';
import { EventHelper } from '../../../fromework/global/event/EventHelper';
import { GlobalValue } from '../../../Script/global/GlobalValue';
import { ErrorCode } from '../../global/enum/game/Game';
import { S2C } from '../../global/enum/net/S2C';
import { PopHelper } from '../../global/PopHelper';
import { withoutPopUps } from '../../global/testing';
import { updateUser } from '../user';
import { ask, moveMoney, type Outcome } from './service';

let device: HeadlessPorts;
let tips: string[];

beforeEach(() => {
  endRun();
  device = useHeadless();
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(GameConfig, 'isEncryption', 'get').mockReturnValue(false);
  withoutPopUps();
  tips = [];
  vi.spyOn(PopHelper.prototype, 'showTips').mockImplementation((text) => tips.push(text));
  GlobalValue.getInstance().WalletUrl = 'https://wallet/';
  GlobalValue.getInstance().HttpServerUrl = 'https://game/';
});

const fates: Readonly<Record<string, readonly [kind: Outcome['kind'], (sent: SentRequest) => void]>> = {
  'a success': ['done', (sent) => sent.reply({ code: 1 })],
  'another success': ['refused', (sent) => sent.reply({ code: 200 })],
  'a refusal': ['refused', (sent) => sent.reply({ code: 1016, msg: 'No' })],
  'an empty answer': ['lost', (sent) => sent.reply('')],
  'an unreadable answer': ['lost', (sent) => sent.reply('<html>')],
  'an answer without a code': ['lost', (sent) => sent.reply({ msg: 'Ok' })],
  'an error': ['lost', (sent) => sent.reply({ code: 1 }, 502)],
  'a cut line': ['lost', (sent) => sent.fail()],
  'no answer in time': ['lost', () => advance(30)],
};

it.each(Object.entries(fates))(
  'sends a request that moves money only once, and recognises %s',
  (_, [kind, meet]) => {
    const ends: Outcome[] = [];
    for (let taps = 0; taps < 3; taps++) moveMoney('vipGiftBuy', { id: 1 }, (outcome) => ends.push(outcome));
    const [sent] = device.http.sent;
    if (sent) meet(sent);
    expect([device.http.sent.length, ends.map((outcome) => outcome.kind)]).toEqual([1, [kind]]);
    expect(tips).toHaveLength(kind === 'lost' ? 1 : 0);
    moveMoney('vipGiftBuy', { id: 1 }, () => {});
    expect(device.http.sent).toHaveLength(2);
  },
);

it('reports an expired login as the game server does, unless the player has a new one', () => {
  const heard = vi.fn();
  EventHelper.Instance.Net.bind(S2C.ERROR.ERROR_CODE, ({ detail }) => heard(detail));
  const answered = vi.fn();
  const requests = [
    () => ask('bonusList', {}, answered, answered),
    () => moveMoney('payV2', {}, answered),
    () => moveMoney('userSigned', {}, answered),
  ];
  const refusal = { code: ErrorCode.USER_TOKEN_ERR };
  for (const send of requests) {
    updateUser({ token: 'first' });
    send();
    device.http.last().reply(refusal);
  }
  expect([heard.mock.calls, answered.mock.calls, tips]).toEqual([
    requests.map(() => [{ c: ErrorCode.USER_TOKEN_ERR }]),
    [],
    [],
  ]);
  requests[0]?.();
  updateUser({ token: 'second' });
  device.http.last().reply(refusal);
  expect([heard.mock.calls.length, answered.mock.calls.length]).toEqual([requests.length, 1]);
});

it('reads what the game service answers', () => {
  const ends: Outcome[] = [];
  const buy = (answer: object) => {
    moveMoney('buy_draw', { draw_num: '1' }, (outcome) => ends.push(outcome));
    device.http.last('https://game/').reply(answer);
  };
  buy({ m: 'BonusDraw', f: 'buy_draw', d: { free_num: 1 } });
  buy({ m: 'System', f: 'err', d: { c: 15 } });
  expect(ends).toEqual([
    { kind: 'done', reply: { free_num: 1 } },
    { kind: 'refused', code: 15, reply: { c: 15 } },
  ]);
});

it('tells a busy service from a refusal', () => {
  bindings.add('Language', { MONEY_REFUSED: 'no', ERROR_CODE_TIP_507: 'busy' });
  for (const code of [15, ErrorCode.SERVER_BUSY]) {
    moveMoney('userSigned', {}, () => {});
    device.http.last().reply({ code });
  }
  expect(tips).toEqual(['no', 'busy']);
});
