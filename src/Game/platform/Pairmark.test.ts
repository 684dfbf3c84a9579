import { beforeEach, describe, expect, it, vi } from 'vitest';
import { bindings } from '#engine';
import { deployment } from '#src/deployment';
import { endRun } from '#src/engine/restart';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, useHeadless } from '#src/headless/testing';
import { md5 } from '../fromework/global/Tools';
import { MultipartForm } from './MultipartForm';
import * as Pairmark from './Pairmark';

let ports: HeadlessPorts;
beforeEach(() => {
  endRun();
  ports = useHeadless();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

const HOUR = 3_600_000;

function holdToken(age = 0): void {
  ports.vault.set('deepvueToken', 'old');
  ports.store.set('deepvueTokenTime', String(ports.now() - age));
}

it('writes forms', () => {
  const form = new MultipartForm();
  form.append('id', '7');
  form.append('photo', 'x', 'a.png');
  const boundary = form.getContentType().replace('multipart/form-data; boundary=', '');
  expect(boundary).toMatch(/^----WebKitFormBoundary[\da-f]+$/);
  expect(form.getBody().split('\r\n')).toEqual([
    `--${boundary}`,
    'Content-Disposition: form-data; name="id"',
    '',
    '7',
    `--${boundary}`,
    'Content-Disposition: form-data; name="photo"; filename="a.png"',
    'Content-Type: application/octet-stream',
    '',
    'x',
    `--${boundary}--`,
    '',
  ]);
});

describe('the identity checks', () => {
  it('fetch an access token once a day, and keep it protected', () => {
    Pairmark.getDeepvueToken();
    ports.http.last('/authorize').reply({ access_token: 'new' });
    expect([ports.vault.get('deepvueToken'), [...ports.store.values.keys()]]).toEqual([
      'new',
      ['deepvueTokenTime'],
    ]);
    for (const [age, requests] of [
      [23 * HOUR, 1],
      [24 * HOUR, 2],
    ] as const) {
      holdToken(age);
      Pairmark.getDeepvueToken();
      expect(ports.http.sent).toHaveLength(requests);
    }
    ports.http.last().reply('', 500);
    expect(ports.vault.get('deepvueToken')).toBe('old');
  });

  it.each([
    ['aadhaar', '{"sub_code":"SUCCESS"}', 200, [true]],
    ['aadhaar', '{"sub_code":"INVALID"}', 200, [false]],
    ['aadhaar', '', 200, [false]],
    ['aadhaar', '<html>', 200, []],
    ['aadhaar', '{"sub_code":"SUCCESS"}', 500, [false]],
    ['panbasic', '{"data":{"status":"VALID"}}', 200, [true]],
    ['panbasic', '{}', 200, [false]],
  ])('%s answered %s with %d', (check, body, status, outcome) => {
    const passed: boolean[] = [];
    holdToken();
    if (check === 'aadhaar') Pairmark.verifyAadhaar('1234', (p) => passed.push(p));
    else Pairmark.verifyPan('ABCDE', 'Asha & Co', (p) => passed.push(p));
    const sent = ports.http.last(check === 'aadhaar' ? 'aadhaar_number=1234' : '=ABCDE&name=Asha%20%26%20Co');
    expect(sent.request.headers.Authorization).toBe('Bearer old');
    sent.reply(body, status);
    expect(passed).toEqual(outcome);
  });

  it('renew a token that is missing or refused', () => {
    const passed: boolean[] = [];
    const check = () => Pairmark.verifyAadhaar('1234', (p) => passed.push(p));
    check();
    expect([passed, ports.http.sent.length]).toEqual([[], 1]);
    holdToken();
    check();
    ports.http.last('aadhaar').reply('{}', 401);
    ports.http.last().reply({ access_token: 'new' });
    expect([passed, ports.vault.get('deepvueToken')]).toEqual([[false], 'new']);
  });
});

describe('a test payment', () => {
  const polls = () => ports.http.sent.filter(({ url }) => url.includes('checkStatus'));
  const notices = () => ports.http.sent.filter(({ url }) => url.includes('phonePeSysNotify'));

  it('is switched off as shipped', () => {
    Pairmark.open(1000);
    advance(20);
    expect([ports.openedUrls, ports.http.sent]).toEqual([[], []]);
  });

  it('is reported once it has gone through; a newer one takes its place', () => {
    switchOn();
    Pairmark.open(5);
    advance(10.1);
    const [old] = polls();
    Pairmark.open(1000);
    const order = /outTradeNo=(\d+)&amount=1000$/.exec(ports.openedUrls.at(-1) ?? '')?.[1];
    old?.reply('1');
    advance(10);
    polls().at(-1)?.fail();
    advance(10);
    const late = polls().at(-1);
    advance(10);
    expect(polls().at(-1)?.url).toBe(
      `https://gateway/api/manager/notifyController/toTestUrl/checkStatus?outTradeNo=${order}`,
    );
    polls().at(-1)?.reply('1');
    late?.reply('1');
    advance(30);
    expect(polls()).toHaveLength(4);
    expect(notices().map(({ request }) => JSON.parse(request.body ?? ''))).toEqual([
      { player_index: 7, token: 't', phone_token: md5(md5('proof')), order_amount: 1000 },
    ]);
  });

  it('is given up after eighteen checks without success', () => {
    switchOn();
    ports.http.answer = ({ url }) => (url.includes('checkStatus') ? '0' : null);
    Pairmark.open(1000);
    advance(300);
    expect([polls().length, notices().length]).toEqual([18, 0]);
  });

  function switchOn(): void {
    bindings.add('user', { uid: 7, token: 't' });
    vi.spyOn(deployment, 'testPaymentGateway', 'get').mockReturnValue('https://gateway');
    vi.spyOn(deployment, 'testPaymentNotice', 'get').mockReturnValue('https://console');
    vi.spyOn(deployment, 'testPaymentProof', 'get').mockReturnValue('proof');
  }
});
