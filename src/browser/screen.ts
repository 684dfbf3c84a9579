import { type Point, type Rect, type Size, view } from '#engine';
import style from './screen.css?inline';

/**
 * The canvas in its page: always the whole visible area that no notch or bar of the phone covers, between bars where the
 * window is too narrow.
 */
export class Screen {
  readonly canvas = document.createElement('canvas');
  private readonly clear = document.createElement('div');
  private readonly frame = document.createElement('div');
  /** Page pixels for each unit of the screens. */
  private scale = 1;

  constructor() {
    const sheet = document.createElement('style');
    sheet.textContent = style;
    document.head.append(sheet);
    this.frame.className = 'screen';
    this.frame.append(this.canvas);
    this.clear.className = 'clear';
    this.clear.append(this.frame);
    document.body.append(this.clear);
    this.fit();
    new ResizeObserver(() => this.fit()).observe(this.clear);
  }

  /** In the device's own pixels. */
  get pixels(): Size {
    const pixels = this.scale * devicePixelRatio;
    return { width: Math.round(view.width * pixels), height: Math.round(view.height * pixels) };
  }

  /** From a place in the window. */
  toWorld(place: { readonly clientX: number; readonly clientY: number }): Point {
    const { left, bottom } = this.frame.getBoundingClientRect();
    return { x: (place.clientX - left) / this.scale, y: (bottom - place.clientY) / this.scale };
  }

  /** Puts an element over the canvas. */
  cover(element: HTMLElement, box: Rect): void {
    this.place(element, box);
    this.frame.append(element);
  }
  place(element: HTMLElement, box: Rect): void {
    setBox(element, {
      x: box.x * this.scale,
      y: (view.height - box.y - box.height) * this.scale,
      width: box.width * this.scale,
      height: box.height * this.scale,
    });
  }
  /** A length of the screens as CSS wants it. */
  css(length: number): string {
    return `${length * this.scale}px`;
  }

  private fit(): void {
    const { clientWidth, clientHeight } = this.clear;
    view.fit({ width: clientWidth * devicePixelRatio, height: clientHeight * devicePixelRatio });
    this.scale = Math.min(clientWidth / view.width, clientHeight / view.height);
    const width = view.width * this.scale;
    const height = view.height * this.scale;
    setBox(this.frame, { x: (clientWidth - width) / 2, y: (clientHeight - height) / 2, width, height });
  }
}

/** From the top left, in page pixels. */
function setBox({ style }: HTMLElement, box: Rect): void {
  style.left = `${box.x}px`;
  style.top = `${box.y}px`;
  style.width = `${box.width}px`;
  style.height = `${box.height}px`;
}
