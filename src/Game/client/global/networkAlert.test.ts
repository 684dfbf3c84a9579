import { beforeEach, expect, it, vi } from 'vitest';
import { bindings, type Node, scenes } from '#engine';
import { endRun } from '#src/engine/restart';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, show, useHeadless } from '#src/headless/testing';
import { EventHelper } from '../../fromework/global/event/EventHelper';
import { showNetworkAlert } from './networkAlert';
import { type AlertOptions, PopHelper } from './PopHelper';

let ports: HeadlessPorts;
let isWaiting: boolean;
let alerts: AlertOptions[];

beforeEach(() => {
  endRun();
  ports = useHeadless();
  alerts = [];
  const { prototype } = PopHelper;
  vi.spyOn(prototype, 'hideWaiting').mockImplementation(() => void (isWaiting = false));
  vi.spyOn(prototype, 'showAlert').mockImplementation((options) => alerts.push(options));
  vi.spyOn(console, 'error').mockReturnValue();
});

/** While the player waits for an answer. */
function fail(): void {
  isWaiting = true;
  showNetworkAlert();
  expect(isWaiting).toBe(false);
}

it('is shown once at a time and counted', () => {
  bindings.add('Language', { PROMPT_NOTICE: 'Notice', PROMPT_RETRY: 'Retry' });
  ports.store.set('NET_TIME_OUT_COUNT', '3');
  fail();
  fail();
  expect(alerts).toMatchObject([
    { title: 'Notice', content: 'Please check your network', rightTitle: 'Retry' },
  ]);
  expect(ports.store.get('NET_TIME_OUT_COUNT')).toBe('4');
  show();
  fail();
  expect(alerts).toHaveLength(2);
});

it.each(['rightCallFunc', 'cancelCallFunc'] as const)('restarts the client by its %s', (way) => {
  const old: Node = scenes.current;
  const { Global } = EventHelper.Instance;
  fail();
  alerts[0]?.[way]?.();
  expect(EventHelper.Instance.Global).not.toBe(Global);
  advance(0.1);
  expect(old.isValid).toBe(false);
});
