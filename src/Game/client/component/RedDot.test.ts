import { beforeEach, expect, it } from 'vitest';
import { node } from '#engine';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { show, useHeadless } from '#src/headless/testing';
import { RedDotEvent } from '../global/enum/game/Event';
import { RedDotModel } from '../model/RedDotModel';
import { redDotBadge } from './redDotBadge';

beforeEach(() => {
  useHeadless();
  RedDotModel.Instance.Init();
});

const count = (key: string, value: unknown) =>
  EventHelper.Instance.Global.emit(RedDotEvent.REFRESH_RED_DOT_DATA, { key, value });

it('shows the count of its first key that has one, at most 99, and hides without any', () => {
  const badge = redDotBadge(['Mail', 'ServiceUnread']);
  const shown = () => badge.node.active && badge.CountLabel?.text;
  show(badge.node);
  const seen = [shown()];
  for (const [key, value] of [
    ['ServiceUnread', 3],
    ['Mail', 5],
    ['Mail', -1],
    ['ServiceUnread', 150],
    ['ServiceUnread', 0],
  ] as const) {
    count(key, value);
    seen.push(shown());
  }
  expect(seen).toEqual([false, '3', '5', '3', '99', false]);
});

it('can be given its keys later, even before its row is shown', () => {
  const badge = redDotBadge([]);
  badge.setBindKeys(['MonthCard7']);
  count('MonthCard7', 1);
  show(node('Row', {}, badge));
  expect(badge.node.active).toBe(true);
});
