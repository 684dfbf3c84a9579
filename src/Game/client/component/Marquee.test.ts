import { beforeEach, expect, it } from 'vitest';
import { bindings } from '#engine';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { advance, show, useHeadless } from '#src/headless/testing';
import { PlayType } from '../global/enum/game/Game';
import { MarqueeModel } from '../model/MarqueeModel';
import type { Marquee } from './Marquee';
import { marqueeStrip } from './marqueeStrip';

let strip: Marquee;
beforeEach(() => {
  useHeadless({ letterWidth: 0.5 });
  bindings.add('Language', {
    win: '%{name} wins <u>%{money}%{cash}</u> %{more}',
    MoneySymbol: '₹',
    plain: 'A',
  });
  MarqueeModel.Instance.Init();
  strip = marqueeStrip(PlayType.GAME_RB_FAST, { width: 652 });
  show(strip.node);
});

const push = (rtype: string, id: string, ...d: object[]) =>
  EventHelper.Instance.Net.emit('S2C_System_msg', { id, r: 1, rtype, d });
const shown = () => strip.Message.runs.map(({ text }) => text).join('');

it('runs the news of its rooms one after the other, each from edge to edge', () => {
  push('14_1', 'win', { name: 'A' }, { name: 'B' });
  push('5_1', 'win', { name: 'other' });
  const { node } = strip.Message;
  expect([shown().slice(0, 6), node.x]).toEqual(['A wins', 300]);

  const time = (600 + node.width) / 200;
  advance(time / 2);
  push('14_2', 'win', { name: 'C' });
  expect(Math.abs(node.x + node.width / 2)).toBeLessThan(5);
  const seen = [1, 2, 3].map(() => {
    advance(time);
    return strip.Ground.active && shown()[0];
  });
  expect(seen).toEqual(['B', 'C', false]);
});

it.each([
  [{ name: 'Asha', cash: 500 }, 'Asha wins ₹0.5 %{more}'],
  [{ name: '<u>%{cash}$&', cash: 0 }, '<u>%{cash}$& wins ₹0 %{more}'],
  [{}, '%{name} wins ₹%{cash} %{more}'],
])('inserts the values %o into the text literally', (values, text) => {
  push('14_1', 'win', values);
  expect(shown()).toBe(text);
});
