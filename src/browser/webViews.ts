import type { WebPage, WebViewPort } from '#engine';
import type { Screen } from './screen';

/** What a page may do; it can't lead the client's own window to another address. */
const RIGHTS =
  'allow-scripts allow-forms allow-same-origin allow-popups allow-popups-to-escape-sandbox allow-downloads';

export const webViewsOver = (screen: Screen): WebViewPort => ({
  open({ url, box, state, callback }): WebPage {
    const frame = document.createElement('iframe');
    frame.setAttribute('sandbox', RIGHTS);
    frame.setAttribute('allow', 'payment; clipboard-write');
    // transparent until the page is there, so that the sign of waiting below it can be seen
    frame.addEventListener('load', () => {
      frame.style.background = '#fff';
      if (frame.src) state('loaded');
    });

    const heard = (event: MessageEvent<unknown>) => {
      if (event.source === frame.contentWindow) callback(String(event.data));
    };
    addEventListener('message', heard);

    const go = (address: string) => {
      const target = webAddress(address);
      state(target ? 'loading' : 'error');
      if (target) frame.src = target;
    };
    const post = (message: unknown) => {
      if (frame.src) frame.contentWindow?.postMessage(message, new URL(frame.src).origin);
    };
    go(url);
    screen.cover(frame, box);
    return {
      setUrl: go,
      setBox: (place) => screen.place(frame, place),
      setVisible: (visible) => {
        frame.hidden = !visible;
      },
      call: (name, ...texts) => post({ call: name, texts }),
      post,
      close: () => {
        removeEventListener('message', heard);
        frame.remove();
      },
    };
  },
});

/** null: not the address of a web page. */
function webAddress(address: string): string | null {
  try {
    const { protocol, href } = new URL(address, location.href);
    return /^https?:$/.test(protocol) ? href : null;
  } catch {
    return null;
  }
}
