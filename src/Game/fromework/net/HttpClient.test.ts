import { beforeEach, expect, it, vi } from 'vitest';
import { app, loop } from '#engine';
import { endRun } from '#src/engine/restart';
import { GameConfig } from '#src/GameConfig';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, reported, useHeadless } from '#src/headless/testing';
import { HttpClient, type HttpReply } from './HttpClient';
import * as NetUtils from './NetUtils';

let ports: HeadlessPorts;
let client: HttpClient;
let heard: unknown[];
let isBack: boolean;

/** Notes each request that begins and each that ends. */
class Noted extends HttpClient {
  protected override begun(method: string): void {
    heard.push(method);
  }
  protected override ended(): void {
    heard.push('ended');
  }
}

beforeEach(() => {
  endRun();
  ports = useHeadless();
  heard = [];
  isBack = false;
  client = new Noted();
  client.bindCallback(
    () => heard.push('error'),
    () => heard.push('timeout'),
    (message) => heard.push(message),
    undefined,
    () => void (isBack = true),
  );
  for (const kind of ['log', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
});

const row = { name: 'a b&c#d', sum: '1+1/2', none: undefined, no: null };

it('puts raw data into the query or the body, and wraps the rest', () => {
  client.get('/x', row, undefined, true);
  expect(ports.http.last().url).toBe('/x?name=a%20b%26c%23d&sum=1+1/2&no=null');
  client.post('/x', row, undefined, true);
  expect(ports.http.last().request).toMatchObject({
    url: '/x',
    timeout: 30_000,
    body: '{"name":"a b&c#d","sum":"1+1/2","no":null}',
    headers: { 'Content-Type': 'application/json' },
  });
  client.post('/x', { m: 'Lobby' });
  const sent = NetUtils.readJson(ports.http.last().request.body ?? '');
  expect(Object.keys(Object(sent))).toEqual([GameConfig.encryptionKey]);
  expect(NetUtils.uncodeMsg(sent)).toEqual({ m: 'Lobby' });
});

it('gives any reply to the callback of a request, but passes on only valid messages', () => {
  const replies: HttpReply[] = [];
  client.get('/x', undefined, (reply) => replies.push(reply));
  ports.http.last().reply('busy', 500);
  expect([replies, heard]).toEqual([[{ status: 500, response: 'busy' }], ['GET', 'ended']]);
  for (const [body, status] of [
    ['{"m":1}', 404],
    ['', 200],
    [' ', 200],
    ['<html>', 200],
    ['0', 200],
    ['{"m":1}', 200],
  ] as const) {
    heard = [];
    client.get('/x');
    ports.http.last().reply(body, status);
    expect(heard).toEqual(['GET', status === 200 && body === '{"m":1}' ? { m: 1 } : 'ended']);
  }
});

/** Lets all requests fail for some seconds, and returns how often each address was asked. */
function failFor(seconds: number): Record<string, number> {
  const before = ports.http.sent.length;
  for (let passed = 0; passed < seconds; passed += 0.25) {
    for (const sent of ports.http.sent) if (sent.open) sent.fail();
    advance(0.25);
  }
  const urls = ports.http.sent.slice(before).map(({ url }) => url);
  return Object.fromEntries([...new Set(urls)].map((url) => [url, urls.filter((u) => u === url).length]));
}

it('asks again until the network is back, less and less often, and tells of a longer outage', () => {
  vi.spyOn(ports, 'random').mockReturnValue(0.5);
  const asked = ['/a', '/b', '/c'];
  for (const url of asked) client.get(url);
  // an outage as short as when a phone wakes
  expect([failFor(6), heard.includes('timeout')]).toEqual([{ '/a': 1, '/b': 1, '/c': 1 }, false]);
  failFor(60);
  expect([heard.includes('timeout'), isBack]).toEqual([true, false]);
  expect(Object.values(failFor(300)).reduce((sum, times) => sum + times)).toBe(10);

  advance(31);
  heard = [];
  const answered = asked.map(() => {
    const sent = ports.http.last();
    sent.reply('{"m":1}');
    return sent.url;
  });
  expect([isBack, answered.sort(), heard]).toEqual([true, asked, asked.map(() => ({ m: 1 }))]);
  client.get('/d');
  failFor(1);
  expect(heard).not.toContain('timeout');
});

it('tries again at once when the network may be back', () => {
  client.get('/a');
  failFor(60);
  client.tryNow();
  expect(ports.http.last().open).toBe(true);
  expect(failFor(2)).toEqual({ '/a': 1 });
});

it('repeats what got lost while the phone slept, without reporting an outage', () => {
  client.get('/a');
  app.emit('hidden', undefined);
  loop.sleep(70_000);
  app.emit('shown', undefined);
  advance(1);
  ports.http.last().reply('{"m":1}');
  expect(heard).toEqual(['GET', 'error', { m: 1 }]);
});

it('repeats equal failed requests as one, and answers everybody who asked', () => {
  const ask = (id: number, callback?: () => void) => {
    client.get('/x', { id }, callback, true);
    ports.http.last().fail();
  };
  for (const id of [1, 2, 1]) ask(id, () => heard.push(id));
  for (const id of [1, 1]) ask(id);
  const { length } = ports.http.sent;
  ports.http.answer = () => '{"m":1}';
  heard = [];
  advance(3);
  expect(heard.filter((what) => what !== 'ended')).toEqual([1, 1, 2, { m: 1 }]);
  expect(ports.http.sent).toHaveLength(length + 3);
});

it('gives photos the time that they need on a weak line', () => {
  client.post('/x', { photo: 'A'.repeat(500_000) }, () => heard.push('there'), true);
  advance(150);
  ports.http.last().reply('');
  expect(heard).toEqual(['POST', 'ended', 'there']);
});

it('reports a missing answer at once, and never repeats a request that moves money', () => {
  client.get('/x');
  advance(30);
  expect(heard).toEqual(['GET', 'timeout']);
  advance(30);
  ports.http.last().reply('{"m":1}');
  expect(heard.slice(2)).toEqual([{ m: 1 }]);
  const orderMoney = () => client.sendOnce('GET', '/withdraw', {}, (reply) => heard.push(reply));
  heard = [];
  orderMoney();
  ports.http.last().fail();
  orderMoney();
  advance(90);
  expect(heard).toEqual(['GET', 'ended', undefined, 'GET', 'ended', undefined]);
  expect(ports.http.sent).toHaveLength(4);
});

it('drops the messages that it is told to forget, while callbacks still get their replies', () => {
  client.get('/message');
  client.get('/reply', undefined, ({ response }) => heard.push(response));
  const [message, reply] = ports.http.sent;
  client.forget();
  message?.fail();
  reply?.reply('late');
  advance(31);
  expect(heard).toEqual(['GET', 'GET', 'ended', 'ended', 'late']);
  expect(ports.http.sent).toHaveLength(2);
});

it('survives a callback that fails and data that cannot be sent', () => {
  client.get('/x', undefined, () => {
    throw new Error('broken');
  });
  ports.http.last().reply('');
  expect(reported()).toHaveLength(1);
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  client.get('/x', { name: '\ud800' }, undefined, true);
  expect([heard.slice(-2), errors.mock.calls.length]).toEqual([['ended', 'error'], 1]);
});
