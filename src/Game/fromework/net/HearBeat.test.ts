import { beforeEach, expect, it, vi } from 'vitest';
import { bindings } from '#engine';
import { endRun } from '#src/engine/restart';
import { GameConfig } from '#src/GameConfig';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, startClient } from '#src/headless/testing';
import { EventHelper } from '../global/event/EventHelper';
import { BaseEvent } from '../names';
import { HearBeat } from './HearBeat';
import { NetHelper } from './NetHelper';

let ports: HeadlessPorts;
let delays: unknown[];

beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  endRun();
  ports = await startClient();
  vi.spyOn(GameConfig, 'isEncryption', 'get').mockReturnValue(false);
  bindings.set('user.uid', 7);
  delays = [];
  EventHelper.Instance.Global.bind(BaseEvent.HEAR_BEAT_DELAY, ({ detail }) => delays.push(detail));
  HearBeat.Instance.intervalTime = 15_000;
  NetHelper.Instance.WebSocketUrl = 'ws://game';
  NetHelper.Instance.connect();
  ports.sockets.last.accept();
});

const beats = () => ports.sockets.last.sent;
const answer = () => ports.sockets.last.receive({ m: 'Hb', f: 'hb', d: 0 });

it('beats one interval after the opening and after each answer, and tells the delay', () => {
  HearBeat.Instance.begin();
  expect(HearBeat.Instance.begun).toBe(true);
  advance(14.9);
  expect(beats()).toEqual([]);
  advance(0.2);
  expect(beats()).toEqual(['{"m":"Hb","f":"hb","d":{"u":7}}']);
  advance(0.9);
  answer();
  expect(HearBeat.Instance.begun).toBe(false);
  advance(14.9);
  expect(beats()).toHaveLength(1);
  answer();
  expect(delays).toEqual([expect.closeTo(1000, -2), 15_000]);
});

it('opens a new connection when no answer comes', () => {
  const [dead] = ports.sockets.opened;
  advance(29.9);
  expect(dead?.readyState).toBe(1);
  advance(0.3);
  expect(dead?.readyState).toBe(2);
  advance(5.1);
  expect(ports.sockets.opened).toHaveLength(2);
});

it('sends nothing once it has ended', () => {
  HearBeat.Instance.end();
  advance(60);
  answer();
  expect([beats(), delays]).toEqual([[], []]);
});
