import { beforeEach, expect, it, vi } from 'vitest';
import { type Node, scenes } from '#engine';
import { endRun } from '#src/engine/restart';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, settled, startClient, tap } from '#src/headless/testing';
import { UIHelper } from '../../fromework/helper/UIHelper';
import { Alert } from '../component/pop/Alert';
import { UIPath } from './enum/game/Const';
import { endNetworkAlert, showNetworkAlert } from './networkAlert';
import { PopHelper } from './PopHelper';

let ports: HeadlessPorts;

beforeEach(async () => {
  endRun();
  vi.spyOn(console, 'log').mockReturnValue();
  ports = await startClient({ scene: 'Gallery' });
});

const alerts = () => scenes.current.getAll(Alert).map(({ Content }) => Content.text);
const CHECK = 'Please check your network';

async function rest(): Promise<void> {
  await settled();
  advance(0.5);
}

it('shows one alert over all others until every connection is back, and counts the outage', async () => {
  ports.store.set('NET_TIME_OUT_COUNT', '3');
  PopHelper.Instance.showAlert({ content: 'Leave?', rightTitle: 'Yes' });
  showNetworkAlert('http');
  showNetworkAlert('http');
  showNetworkAlert('socket');
  await rest();
  expect([alerts(), ports.store.get('NET_TIME_OUT_COUNT')]).toEqual([['Leave?', CHECK], '4']);
  endNetworkAlert('socket');
  await rest();
  expect(alerts()).toEqual(['Leave?', CHECK]);
  endNetworkAlert('http');
  await rest();
  expect(alerts()).toEqual(['Leave?']);
  // the next outage is over before its alert shows
  showNetworkAlert('http');
  endNetworkAlert('http');
  await rest();
  expect(alerts()).toEqual(['Leave?']);
  showNetworkAlert('socket');
  await rest();
  expect(alerts()).toEqual(['Leave?', CHECK]);
});

it('does not cover an open web page, which may still work', async () => {
  const isOpen = vi.spyOn(UIHelper.Instance, 'isOpenMaskLayer');
  for (const isPage of [true, false]) {
    isOpen.mockImplementation((path) => isPage && path === UIPath.RechargeView);
    showNetworkAlert('socket');
    await rest();
    expect(alerts()).toEqual(isPage ? [] : [CHECK]);
  }
});

it.each(['RightButton', 'BackButton'] as const)('restarts the client by its %s', async (way) => {
  const old: Node = scenes.current;
  showNetworkAlert('http');
  await rest();
  const alert = old.getBelow(Alert);
  if (alert) tap(alert[way]);
  await rest();
  expect(old.isValid).toBe(false);
});
