import { type Milliseconds, type Point, type Rect, type Size, view } from '#engine';
import style from './screen.css?inline';

/** How long a phone's keyboard takes to disappear. */
const KEYBOARD: Milliseconds = 500;
/** The gap between the field and the keyboard, in page pixels. */
const ABOVE_KEYBOARD = 8;

/**
 * The canvas in its page. It fills the area that no notch or bar of the phone covers; if the window is too
 * narrow, there are empty bars above and below it.
 */
export class Screen {
  readonly canvas = document.createElement('canvas');
  private readonly clear = document.createElement('div');
  private readonly frame = document.createElement('div');
  /** Page pixels for each unit of the screens. */
  private scale = 1;
  /** The text field that is being edited. */
  private field: HTMLElement | null = null;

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

  /** While a field is edited, a keyboard that shrinks the page must not shrink the game or hide the field. */
  hold(field: HTMLElement): void {
    this.field = field;
    this.lift(field);
  }
  release(): void {
    this.field = null;
    setTimeout(() => this.fit(), KEYBOARD);
  }

  /** The size of the canvas in the device's own pixels. */
  get pixels(): Size {
    const pixels = this.scale * devicePixelRatio;
    return { width: Math.round(view.width * pixels), height: Math.round(view.height * pixels) };
  }

  /** Converts a place in the window to the world's space. */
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
  /** A length of the screens in page pixels. */
  onPage(length: number): number {
    return length * this.scale;
  }

  private fit(): void {
    if (this.field) {
      this.lift(this.field);
      return;
    }
    this.frame.style.translate = '';
    const { clientWidth, clientHeight } = this.clear;
    view.fit({ width: clientWidth * devicePixelRatio, height: clientHeight * devicePixelRatio });
    this.scale = Math.min(clientWidth / view.width, clientHeight / view.height);
    const width = view.width * this.scale;
    const height = view.height * this.scale;
    setBox(this.frame, { x: (clientWidth - width) / 2, y: (clientHeight - height) / 2, width, height });
  }

  /** Moves everything up until the field is in sight, or at least its top. */
  private lift(field: HTMLElement): void {
    this.frame.style.translate = '';
    const { top, bottom } = field.getBoundingClientRect();
    const clear = this.clear.getBoundingClientRect();
    const hidden = Math.min(bottom + ABOVE_KEYBOARD - clear.bottom, top - clear.top);
    if (hidden > 0) this.frame.style.translate = `0 ${-hidden}px`;
  }
}

/** From the top left, in page pixels, as variables that the style sheet may use or replace. */
function setBox({ style }: HTMLElement, { x, y, width, height }: Rect): void {
  for (const [name, length] of Object.entries({ x, y, width, height })) {
    style.setProperty(`--${name}`, `${length}px`);
  }
}
