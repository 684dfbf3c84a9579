import { beforeAll, expect, it, vi } from 'vitest';
import networkDelay from '#assets/resources/prefab/component/NetworkDelay.prefab';
import { advance, show, startClient } from '#src/headless/testing';
import { EventHelper } from '../../fromework/global/event/EventHelper';
import { GameEvent } from '../global/enum/game/Event';

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await startClient();
});

/** What the widget shows after an answer. */
function opened(composite: boolean) {
  const widget = networkDelay();
  show(widget.node);
  widget.init(composite);
  return (delay: number) => {
    EventHelper.Instance.Global.emit(GameEvent.HEAR_BEAT_DELAY, delay);
    const { node, text } = widget.DelayText;
    const look = node.active ? `${text} #${node.color.toString(16)}` : '';
    return [look, widget.WeakNetworkTips.active];
  };
}

it('colours the delay, and warns once while the network is weak', () => {
  const after = opened(false);
  expect(after(0)).toEqual(['0ms #38c92e', false]);
  expect(after(900)).toEqual(['900ms #ff3232', true]);
  expect(after(900)).toEqual(['900ms #ff3232', false]);
  expect(after(800)).toEqual(['800ms #e0c113', false]);
  expect(after(801)).toEqual(['801ms #ff3232', true]);
});

it('hides its warning after three seconds, and shows no short delays in betting rooms', () => {
  const widget = networkDelay();
  show(widget.node);
  widget.init(true);
  EventHelper.Instance.Global.emit(GameEvent.HEAR_BEAT_DELAY, 900);
  advance(2.9);
  expect(widget.WeakNetworkTips.active).toBe(true);
  advance(0.2);
  expect(widget.WeakNetworkTips.active).toBe(false);
  expect(opened(true)(120)).toEqual(['', false]);
});
