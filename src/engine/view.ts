import { EventTable } from './events';
import type { Size } from './geometry';

const HEIGHT = 720;
const NARROWEST = 1280;

/** The visible area, in the units in which screens are drawn. */
export const view = {
  width: NARROWEST,
  height: HEIGHT,
  /** The size of the area that no notch or bar of the phone covers, in the device's own pixels. */
  frame: { width: NARROWEST, height: HEIGHT } as Size,
  /** 'resize': the width has changed. */
  events: new EventTable<undefined>(),

  /** The view is always 720 high; a frame narrower than 16:9 shows 1280 x 720 between bars. */
  fit(frame: Size): void {
    view.frame = frame;
    const width = Math.max(NARROWEST, Math.round((HEIGHT * frame.width) / Math.max(1, frame.height)));
    if (width === view.width) return;
    view.width = width;
    view.events.emit('resize', undefined);
  },
};
