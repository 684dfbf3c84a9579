import { Component } from '../component';
import type { Rect, Seconds } from '../geometry';
import { ports, type WebPage } from '../ports';
import { callHandlers, type Handler } from '../prefab';
import { isOpenAt } from '../touch';

/** How long a page must be covered before it is hidden: a brief sign of waiting must not make it flash. */
const PATIENCE: Seconds = 0.5;

/** A page of the web in the node's place, above all that is drawn; it makes way for whatever opens over it. */
export class WebView extends Component {
  override bound: readonly string[] = ['loads', 'url'];
  /** Called with the view at each change of `state`. */
  loads: readonly Handler[] = [];
  state: 'loading' | 'loaded' | 'error' = 'loading';

  private _url = '';
  private page: WebPage | null = null;
  private box: Rect | null = null;
  /** For how long something has been over it. */
  private covered: Seconds = 0;
  private readonly callbacks = new Map<string, (url: string) => void>();
  private told: ((message: string) => void) | undefined;

  /** '' closes the page. */
  get url(): string {
    return this._url;
  }
  set url(url: string) {
    this._url = url;
    if (!url) this.close();
    else if (this.page) this.page.setUrl(url);
    else if (this.isOn) this.open();
  }

  /** When the page goes to an address of that scheme, `called` gets it, and nothing is opened. */
  onCallback(scheme: string, called: (url: string) => void): void {
    this.callbacks.set(`${scheme}:`, called);
  }

  /** `told` gets all other messages that the page posts to the browser's window. */
  onMessage(told: (message: string) => void): void {
    this.told = told;
  }

  /** Calls a function of the page. */
  callPage(name: string, ...texts: string[]): void {
    this.page?.call(name, ...texts);
  }
  /** In a browser only: posts a message to the page's window. */
  postToPage(message: string): void {
    this.page?.post(message);
  }

  override onLoad(): void {
    // keeps touches from what lies under the page
    this.node.on('touch-start', () => {});
  }
  override onEnable(): void {
    this.covered = 0;
    if (this.page) this.page.setVisible(true);
    else this.open();
  }
  override update(dt: Seconds): void {
    const { worldBox } = this.node;
    if (!this.page) return;
    const wasVisible = this.covered < PATIENCE;
    this.covered = isOpenAt(this.node) ? 0 : this.covered + dt;
    const isVisible = this.covered < PATIENCE;
    if (isVisible !== wasVisible) this.page.setVisible(isVisible);
    if (this.box && isSame(worldBox, this.box)) return;
    this.box = worldBox;
    this.page.setBox(worldBox);
  }
  override onDisable(): void {
    this.page?.setVisible(false);
  }
  override onDestroy(): void {
    this.close();
  }

  private close(): void {
    this.page?.close();
    this.page = null;
  }

  private open(): void {
    if (!this._url) return;
    this.box = this.node.worldBox;
    this.page = ports().webViews.open({
      url: this._url,
      box: this.box,
      state: (state) => {
        if (!this.isValid) return;
        this.state = state;
        callHandlers(this.loads, this);
      },
      callback: (url) => {
        if (!this.isValid) return;
        const [, called = this.told] = [...this.callbacks].find(([scheme]) => url.startsWith(scheme)) ?? [];
        called?.(url);
      },
    });
  }
}

const isSame = (a: Rect, b: Rect) =>
  a.x === b.x && a.y === b.y && a.width === b.width && a.height === b.height;
