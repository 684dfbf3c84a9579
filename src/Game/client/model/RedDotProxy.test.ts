import { expect, it } from 'vitest';
import { useHeadless } from '#src/headless/testing';
import { RedDotModel } from './RedDotModel';
import { RedDotProxy } from './RedDotProxy';

it('takes over the counts of the service, and tells it what was seen', () => {
  const device = useHeadless();
  RedDotModel.Instance.Init();
  const counts = () => ['withdrawal_status', 'kyc_status'].map((key) => RedDotModel.Instance.getState(key));

  RedDotProxy.Instance.sendGetRedDotStatus();
  device.http.last('checkRedDot').reply({ code: 1, data: { withdrawal_status: 1, kyc_status: 2 } });
  expect(counts()).toEqual([1, 2]);

  RedDotProxy.Instance.sendReadRedDot('withdrawal_status');
  const read = device.http.last('readRedDot');
  expect(JSON.parse(read.request.body ?? '')).toMatchObject({ field: 'withdrawal_status' });
  read.reply({ code: 1, data: { withdrawal_status: 0, kyc_status: null } });
  expect(counts()).toEqual([0, 2]);

  RedDotProxy.Instance.sendGetRedDotStatus();
  device.http.last('checkRedDot').reply({ code: 2, data: { kyc_status: 9 } });
  expect(counts()).toEqual([0, 2]);
});
