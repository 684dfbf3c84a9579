import type { Point, Seconds } from '../geometry';
import type { Node } from '../node';
import { callHandlers, type Handler } from '../prefab';
import { SCROLL_FIELDS, ScrollView } from './scrollView';

const TURN: Seconds = 0.25;
/** Units a second: a faster swipe turns the page, however short it is. */
const SWIPE = 300;

/** Shows one child of its content at a time, side by side and as wide as the view. */
export class PageView extends ScrollView {
  override bound: readonly string[] = [...SCROLL_FIELDS, 'turns'];
  override horizontal = true;
  override vertical = false;
  /** Called with the view as soon as another page is the current one; its node hears "page-turning". */
  turns: readonly Handler[] = [];

  private page = 0;

  get pages(): readonly Node[] {
    return this.content.children;
  }
  get currentPage(): number {
    return Math.max(0, Math.min(this.page, this.pages.length - 1));
  }

  addPage(page: Node): void {
    this.content.add(page);
  }
  /** Destroys them. */
  removeAllPages(): void {
    this.content.destroyChildren();
    this.page = 0;
  }

  scrollToPage(index: number, seconds: Seconds = TURN): void {
    const before = this.currentPage;
    this.page = index;
    this.scrollTo(this.startOf(this.currentPage), seconds);
    if (this.currentPage === before) return;
    callHandlers(this.turns, this);
    this.node.emit('page-turning', this);
  }

  protected override arrange(): void {
    super.arrange();
    const { pages, content } = this;
    const { width } = this.view;
    content.width = pages.length * width;
    for (const [i, page] of pages.entries()) {
      page.x = content.box.x + i * width + width / 2 + (page.anchorX - 0.5) * page.width;
    }
  }
  protected override refit(offset: Point): void {
    if (this.motion.isGoing) super.refit(offset);
    else this.scrollTo(this.startOf(this.currentPage));
  }
  protected override release(): void {
    const { x } = this.motion.speed;
    const at = this.offset.x / this.view.width;
    const next = x > SWIPE ? Math.ceil(at) : x < -SWIPE ? Math.floor(at) : Math.round(at);
    this.scrollToPage(Math.max(0, Math.min(next, this.pages.length - 1)));
  }

  private startOf(page: number): Point {
    return { x: page * this.view.width, y: 0 };
  }
}
