import { beforeEach, expect, it, vi } from 'vitest';
import { packaged } from '#assets/index';
import { assets, type Node, node, Prefab } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { GameUIEvent } from '#src/Game/client/global/enum/game/Event';
import { VerificationType } from '#src/Game/client/global/enum/game/Game';
import { PhoneProxy } from '#src/Game/client/model/PhoneProxy';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { advance, settled, show, tap, useHeadless } from '#src/headless/testing';
import { BindAlert } from './BindAlert';

const purpose = VerificationType.SMS_TYPE_BIND_PHONE;
let top: Node;
let alert: BindAlert;
let asked: number;
let left: number;

beforeEach(async () => {
  useHeadless();
  assets.use(packaged);
  asked = left = 0;
  vi.spyOn(PhoneProxy.prototype, 'getCountDown').mockImplementation(() => left);
  vi.spyOn(PhoneProxy.prototype, 'sendGetVerificationCode').mockImplementation(() => void asked++);
  top = node('TopLayer', { width: 1280, height: 720 });
  show(top);
  UIHelper.Instance.setLayers(node(''), node(''), top);
  UIHelper.Instance.addMaskLayer(UIPath.BindAlert);
  await settled();
  alert = top.getBelow(BindAlert)!;
});

const resend = () => [alert.RetryButton.node.running, alert.Time.node.running && alert.Time.text];

it('has a code sent, then counts down to the next one', () => {
  alert.show('9876543210', purpose);
  expect([asked, resend(), alert.PhoneLab.text]).toEqual([1, [true, false], '9876543210']);
  left = 40;
  EventHelper.Instance.Global.emit(GameUIEvent.BINDALERT_REFRESH_VIEW);
  expect([asked, resend()]).toEqual([1, [false, '40']]);
  advance(2.1);
  expect(resend()).toEqual([false, '38']);
  advance(38);
  expect(resend()).toEqual([true, false]);
  tap(alert.RetryButton.node);
  expect(asked).toBe(2);
});

it.each([
  ['004812', 'SubmitButton', '004812'],
  ['4812', 'Close', undefined],
  ['', 'SubmitButton', undefined],
])('with "%s" typed, calls back once, after %s has closed it', (typed, button, code) => {
  const done = vi.fn();
  left = 9;
  alert.show('9876543210', purpose, done);
  advance(0.2);
  alert.CodeInput.string = typed;
  tap(top.names().get(button)!);
  tap(top.names().get(button)!);
  expect(done).not.toHaveBeenCalled();
  advance(0.2);
  expect([done.mock.calls, alert.isValid]).toEqual([[[code]], false]);
  expect([UIHelper.Instance.isOpenMaskLayer(UIPath.BindAlert), asked]).toEqual([false, 0]);
  expect(assets.resources.get(UIPath.BindAlert, Prefab)).toBeNull();
});
