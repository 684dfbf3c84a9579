import { beforeEach, expect, it, vi } from 'vitest';
import { endRun } from '#src/engine/restart';
import { GameConfig } from '#src/GameConfig';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, reported, useHeadless } from '#src/headless/testing';
import { HttpClient, type HttpReply } from './HttpClient';
import * as NetUtils from './NetUtils';

let ports: HeadlessPorts;
let client: HttpClient;
let heard: unknown[];

/** Notes each request that goes out and each that ends. */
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
  client = new Noted();
  client.bindCallback(
    () => heard.push('error'),
    () => heard.push('timeout'),
    (message) => heard.push(message),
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

it('hands any reply to its callback, and only messages to the rest', () => {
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

it('sends again after a failure until thirteen requests in a row have failed', () => {
  client.get('/a');
  for (let n = 0; n < 6; n++) ports.http.last().fail();
  client.post('/b', {});
  for (let n = 0; n < 6; n++) ports.http.last().fail();
  expect(heard).not.toContain('timeout');
  ports.http.last().fail();
  expect(heard.slice(-3)).toEqual(['ended', 'timeout', 'error']);
  expect(ports.http.sent).toHaveLength(14);
  expect(ports.http.sent.filter((s) => s.open)).toHaveLength(1);
  client.get('/c');
  ports.http.last().fail();
  expect(ports.http.last('/c').open).toBe(true);
});

it('sends nothing a second time after a time-out, or when it moves money', () => {
  client.get('/x');
  advance(30);
  expect(heard).toEqual(['GET', 'ended', 'timeout']);
  const orderMoney = () => client.sendOnce('GET', '/withdraw', {}, (reply) => heard.push(reply));
  heard = [];
  orderMoney();
  ports.http.last().fail();
  orderMoney();
  advance(30);
  expect(heard).toEqual(['GET', 'ended', undefined, 'GET', 'ended', undefined]);
  expect(ports.http.sent).toHaveLength(3);
});

it('hears no more of messages that it has forgotten, while callbacks still get their replies', () => {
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
