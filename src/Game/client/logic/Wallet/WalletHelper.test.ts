import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { app, assets, bindings, Component, node } from '#engine';
import { everywhere, group } from '#kit';
import { endRun } from '#src/engine/restart';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, settled, show, useHeadless } from '#src/headless/testing';
import { UIPath } from '../../global/enum/game/Const';
import { RedDotEvent, WalletEvent } from '../../global/enum/game/Event';
import { PopHelper, PopZindex } from '../../global/PopHelper';
import { withoutPopUps } from '../../global/testing';
import { updateUser } from '../../model/user';
import { updateWallet } from '../../model/wallet';
import { WalletHelper } from './WalletHelper';

let device: HeadlessPorts;
let phone: string[];
let tips: string[];
let heard: unknown[];

beforeAll(async () => assets.use((await import('#assets/index')).packaged));

function start(isNative = false): void {
  endRun();
  EventHelper.Instance.stop();
  phone = [];
  const call = (_target: string, ...words: unknown[]) => {
    phone.push(words.join(' '));
    return '';
  };
  const native = isNative ? { call, callbacks: new Map<string, object>() } : null;
  device = useHeadless({ system: isNative ? 'ios' : 'browser', native });
  const layer = (name: string) => group(name, everywhere());
  const [back, ui, top] = [layer('Background'), layer('UILayer'), layer('TopLayer')];
  show(back, ui, top);
  UIHelper.Instance.setLayers(back, ui, top);
  updateUser({ uid: 42, token: 'T' });
  heard = [];
  for (const event of [WalletEvent.RECHARGE_CLOSE_WEBVIEW, WalletEvent.RECHARGE_BROWSER_END]) {
    EventHelper.Instance.Global.bind(event, () => heard.push(event));
  }
}

beforeEach(() => {
  tips = [];
  vi.spyOn(console, 'log').mockReturnValue();
  withoutPopUps();
  vi.spyOn(PopHelper.prototype, 'showTips').mockImplementation((text) => void tips.push(text));
  GlobalValue.getInstance().WalletUrl = 'https://wallet/';
  GlobalValue.getInstance().ServiceUrl = 'https://help';
  start();
});

const helper = () => WalletHelper.Instance;
const requests = () => device.http.sent.map(({ url }) => url.replace(/.*\/|\?.*/g, ''));

describe('a payment order', () => {
  it('without an amount leads to the shop', () => {
    const opened = vi.spyOn(UIHelper.Instance, 'addMaskLayer').mockReturnValue();
    helper().openRechargeView();
    expect([opened.mock.calls[0], requests()]).toEqual([[UIPath.AddCash, undefined, PopZindex.AddCash], []]);
  });

  it('opens its page outside when the service says so', async () => {
    helper().openRechargeView(undefined, 100);
    device.http.last('payV2').reply({ code: 1, data: { payLinks: 'https://pay/1?a=b', isOpenURL: true } });
    await settled();
    expect([device.openedUrls, device.webViews.pages]).toEqual([['https://pay/1?a=b'], []]);
  });

  it('offers a button for its page when the browser blocks it', async () => {
    helper().openRechargeView(undefined, 100);
    device.blocksPages = true;
    device.http.last('payV2').reply({ code: 1, data: { payLinks: 'https://pay/1', isOpenURL: true } });
    await settled();
    expect(device.openedUrls).toEqual([]);
    device.blocksPages = false;
    vi.mocked(PopHelper.prototype.showAlert).mock.lastCall?.[0].rightCallFunc?.();
    expect(device.openedUrls).toEqual(['https://pay/1']);
  });

  it('is placed once however often the player taps until its page is there', async () => {
    helper().openRechargeView(undefined, 100);
    helper().openRechargeView(undefined, 100);
    device.http.last('payV2').reply({ code: 1, data: { payLinks: 'https://pay/1' } });
    helper().openRechargeView(undefined, 100);
    await settled();
    expect(requests()).toEqual(['payV2']);
    advance(1);
    helper().openRechargeView(undefined, 500);
    expect(requests()).toEqual(['payV2', 'payV2']);
  });

  it('opens no page after a change of scene, and does not block the next order', async () => {
    helper().openRechargeView(undefined, 100);
    const order = device.http.last('payV2');
    show();
    helper().openRechargeView(undefined, 500);
    order.reply({ code: 1, data: { payLinks: 'https://pay/1', isOpenURL: true } });
    await settled();
    expect([requests(), device.openedUrls]).toEqual([['payV2', 'payV2'], []]);
  });

  it.each([
    [6003, 'wrong'],
    [6002, 'Error code:6002'],
    [507, 'busy'],
    [undefined, 'not created'],
  ])('that is refused with code %s says why', (code, tip) => {
    const texts = {
      WALLET_CASH_WRONG: 'wrong',
      WALLET_CASH_ORDER: 'not created',
      ERROR_CODE_TIP_507: 'busy',
    };
    bindings.add('Language', texts);
    const onFailed = vi.fn();
    helper().openRechargeView(onFailed, 100);
    device.http.last('payV2').reply({ code });
    expect([tips, onFailed.mock.calls.length]).toEqual([[tip], 1]);
  });
});

describe('a payment page', () => {
  async function open(isNative = true) {
    start(isNative);
    helper().openRechargeWebView('https://pay/1');
    await settled();
    advance(0.1);
    const [page] = device.webViews.pages;
    if (!page) throw new Error('no page');
    return { page, ask: (parameters: string) => page.options.callback(`rechargecallback://${parameters}`) };
  }
  const isOpen = () => UIHelper.Instance.isOpenMaskLayer(UIPath.RechargeView);

  it('is shown in portrait, and refreshes the wallet and the offers once it closes', async () => {
    const { page, ask } = await open();
    expect([page.url, phone]).toEqual(['https://pay/1', ['setOrientation PORTRAIT']]);
    expect(page.box).toEqual({ x: 0, y: 0, width: 1280, height: 632 });
    ask('func=rechargeCallFunc');
    expect([requests(), isOpen()]).toEqual([['appweb'], true]);
    ask('func=close');
    ask('func=close');
    expect(requests().slice(1)).toEqual(['getRechargeUserInfo', 'gift', '', 'monthlycardlist']);
    expect([isOpen(), device.webViews.pages, heard]).toEqual([false, [], ['RECHARGE_CLOSE_WEBVIEW']]);
    expect(phone.slice(1)).toEqual(['setOrientation LANDSCAPE', 'sendCloseWebViewEvent']);
    advance(30.1);
    expect(requests().at(-1)).toBe('getUserRechargeInfo');
  });

  it.each(['https://bank/pay?a=1&b=x=y&url=z', 'upi://pay?pa=shop@bank'])(
    'sends the player to %s and closes when the player is back',
    async (address) => {
      const { ask } = await open();
      app.emit('shown', undefined);
      ask(`func=openURL&url=${address}`);
      expect([device.openedUrls, isOpen()]).toEqual([[address], true]);
      app.emit('shown', undefined);
      expect(isOpen()).toBe(false);
    },
  );

  it.each(['javascript:alert(1)', ' JAVA\nscript:alert(1)', 'data:text/html,x', 'file:///etc/hosts', ''])(
    'opens nothing at %j',
    async (address) => {
      const { ask } = await open();
      ask(`func=openURL&url=${address}`);
      app.emit('shown', undefined);
      expect([device.openedUrls, isOpen()]).toEqual([[], true]);
    },
  );

  it('closes in a browser at any message but a known request', async () => {
    const { page, ask } = await open(false);
    ask('func=rechargeCallFunc');
    expect(isOpen()).toBe(true);
    page.options.callback('done');
    expect(isOpen()).toBe(false);
  });
});

it.each([
  [60, ['Still 40 free']],
  [30, []],
])('with %d in the wallet, 20 of it in play, a player who needs 50 is told %j', async (total, said) => {
  bindings.add('Language', { RECHARGE_ALERT_FROZEN: 'Still %{amount} free' });
  updateWallet({ total });
  helper().openRechargeAlert(50, 20);
  await settled();
  expect([tips, UIHelper.Instance.isOpenMaskLayer(UIPath.RechargeAlert)]).toEqual([said, !said.length]);
});

describe('customer service', () => {
  const dots: unknown[] = [];
  beforeEach(() => {
    dots.length = 0;
    EventHelper.Instance.Global.bind(RedDotEvent.REFRESH_RED_DOT_DATA, ({ detail }) => dots.push(detail));
  });

  class Page extends Component {
    InitView(address: string) {
      addresses.push(address);
    }
  }
  const addresses: string[] = [];

  it('is told who asks, and what about', async () => {
    const page = node('Page');
    page.attach(Page);
    vi.spyOn(UIHelper.Instance, 'addMaskLayer').mockImplementation((_path, onLoaded) => onLoaded?.(page));
    helper().openSerciveView(false, 'Paid 5 & more');
    await settled();
    helper().openSerciveView();
    await settled();
    expect(addresses).toEqual([
      'https://help/index/chat/chat?source=tessel_mint&uid=42&msg=Paid%205%20%26%20more',
      'https://help/index/chat/fqa?source=tessel_mint&uid=42',
    ]);
    expect(dots).toEqual(Array(2).fill({ key: 'ServiceUnread', value: 0 }));
  });

  it('tells how many answers are unread', () => {
    helper().getServiceUnreadCount();
    const asked = device.http.last('userUnprocessedNum');
    expect(JSON.parse(asked.request.body ?? '')).toEqual({ uid: 42, token: 'T', source: 'tessel_mint' });
    asked.reply({ code: 1, num: '3' });
    expect(dots).toEqual([{ key: 'ServiceUnread', value: 3 }]);
    GlobalValue.getInstance().ServiceUrl = '';
    helper().getServiceUnreadCount();
    expect(device.http.sent).toHaveLength(1);
  });
});

it('looks for a payment whenever the app is shown again', () => {
  helper().Init();
  app.emit('shown', undefined);
  expect(heard).toEqual([]);
  advance(0.1);
  expect([requests(), heard]).toEqual([['getRechargeUserInfo'], ['RECHARGE_BROWSER_END']]);
  helper().destory();
  app.emit('shown', undefined);
  advance(0.1);
  expect(heard).toHaveLength(1);
});
