import type { Point, Seconds } from '#engine';

export interface AlertOptions {
  /** Without it the title is a picture. */
  readonly title?: string;
  readonly content: string;
  /** A button shows only when it has a title. */
  readonly leftTitle?: string;
  readonly rightTitle?: string;
  readonly leftCallFunc?: () => void;
  readonly rightCallFunc?: () => void;
  /** When the alert is closed by anything but its buttons. */
  readonly cancelCallFunc?: () => void;
  /** What the functions have as their `this`. */
  readonly target?: unknown;
  /** The button only calls its function. */
  readonly leftNotHideAlert?: boolean;
  readonly rightNotHideAlert?: boolean;
  /** The back button does nothing. */
  readonly isBanCancel?: boolean;
}

/** The pop-ups over the running scene. */
export class PopHelper {
  private static instance: PopHelper | undefined;

  static get Instance(): PopHelper {
    return (PopHelper.instance ??= new PopHelper());
  }

  showAlert(_options: AlertOptions): void {}

  /** `mode`: a text, true for the search of a table, or a place for the ring. */
  showWaiting(_delay: Seconds, _mode?: string | boolean | Point, _scale?: number): void {}
  hideWaiting(_cardOnly = false): void {}
}
