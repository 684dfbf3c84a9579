import { expect, it } from 'vitest';
import { Component, handler, node, usePorts, WebView, type WebViewOptions } from '#engine';
import { advance, show, useHeadless } from '#src/headless/testing';

class Screen extends Component {
  calls: string[] = [];
  onPage(view: WebView) {
    this.calls.push(view.state);
  }
}

it('shows its page where the node is, and passes on what the page reports until it is closed', () => {
  const log: string[] = [];
  let page: WebViewOptions | undefined;
  const open = (options: WebViewOptions) => {
    page = options;
    log.push(`open ${options.url} ${options.box.width}`);
    return {
      setUrl: (url: string) => log.push(`go ${url}`),
      setBox: (box: { x: number }) => log.push(`to ${box.x}`),
      setVisible: (on: boolean) => log.push(on ? 'show' : 'hide'),
      call: (name: string, ...texts: string[]) => log.push(`${name}(${texts})`),
      close: () => log.push('close'),
    };
  };
  usePorts(Object.assign(useHeadless(), { webViews: { open } }));

  const root = node('web', { width: 400, height: 300 });
  const screen = root.attach(Screen);
  const view = root.attach(WebView, { loads: [handler(screen, 'onPage')] });
  view.onCallback('pay', (url) => screen.calls.push(url));
  show(root);
  expect(log).toEqual([]);
  view.url = 'https://a.test/';
  page?.state('loaded');
  page?.callback('pay://done?x=1');
  page?.callback('other://done');
  expect(screen.calls).toEqual(['loaded', 'pay://done?x=1']);
  view.onMessage((message) => screen.calls.push(message));
  page?.callback('pay://again');
  page?.callback('done');
  expect(screen.calls.splice(2)).toEqual(['pay://again', 'done']);
  view.callPage('refresh', 'a', 'b');
  root.x = 100;
  advance(0.1);
  root.active = false;
  root.active = true;
  view.url = 'https://b.test/';
  root.destroy();
  page?.state('error');
  expect(log).toEqual([
    'open https://a.test/ 400',
    'refresh(a,b)',
    'to 540',
    'hide',
    'show',
    'go https://b.test/',
    'hide',
    'close',
  ]);
  expect(screen.calls.length).toBe(2);
});

it('hides its page below what opens over it, but not for a short moment', () => {
  const { webViews } = useHeadless();
  const root = node('web', { width: 400, height: 300 });
  root.attach(WebView).url = 'https://a.test/';
  const alert = node('alert', { width: 800, height: 600, active: false });
  alert.on('touch-start', () => {});
  show(root, alert);
  const isVisibleAfter = (seconds: number, isCovered: boolean) => {
    alert.active = isCovered;
    advance(seconds);
    return webViews.pages[0]?.visible;
  };
  const seen = [isVisibleAfter(0.3, true), isVisibleAfter(0.1, false), isVisibleAfter(0.3, true)];
  expect([...seen, isVisibleAfter(0.3, true), isVisibleAfter(0.1, false)]).toEqual([
    true,
    true,
    true,
    false,
    true,
  ]);
});
