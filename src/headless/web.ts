import type { Rect, WebPage, WebViewOptions, WebViewPort } from '#engine';

/** A page that the client shows; tests play its part through `options`. */
export class FakePage implements WebPage {
  url: string;
  box: Rect;
  visible = true;
  /** Page functions that the client called, each with its texts, and messages to its window. */
  readonly calls: string[][] = [];

  constructor(
    readonly options: WebViewOptions,
    private readonly left: (page: FakePage) => void,
  ) {
    this.url = options.url;
    this.box = options.box;
  }

  setUrl(url: string): void {
    this.url = url;
  }
  setBox(box: Rect): void {
    this.box = box;
  }
  setVisible(visible: boolean): void {
    this.visible = visible;
  }
  call(name: string, ...texts: string[]): void {
    this.calls.push([name, ...texts]);
  }
  post(message: string): void {
    this.calls.push([message]);
  }
  close(): void {
    this.left(this);
  }
}

export class FakeWebViews implements WebViewPort {
  /** The open pages, the latest last. */
  pages: readonly FakePage[] = [];

  open(options: WebViewOptions): FakePage {
    const page = new FakePage(options, (left) => {
      this.pages = this.pages.filter((p) => p !== left);
    });
    this.pages = [...this.pages, page];
    return page;
  }
}
