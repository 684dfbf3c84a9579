import { type Handler, ProgressBar, Slider } from '#engine';
import { picture } from './picture';
import type { At } from './place';

interface BarOptions extends At {
  readonly color?: never;
  readonly kind?: 'gold' | 'teal' | 'ruby';
}

/** `progress` from 0 to 1. 196 x 24 unless its size is given; heights are 24 and 18. */
export function progressBar(progress: number, options: BarOptions = {}): ProgressBar {
  const { kind = 'gold', width = 196, height = 24, ...at } = options;
  const path = height < 24 ? 'ui/progress-low' : 'ui/progress';
  const place = { anchorX: 0, x: 3 - width / 2, width: width - 6, height: height - 6 };
  const bar = picture(`${path}-${kind}`, place);
  const track = picture(path, { name: 'Progress', width, height, ...at }, bar);
  return track.node.attach(ProgressBar, { bar: bar.node, progress });
}

/** `progress` from 0 to 1. 266 wide unless given. */
export function slider(progress: number, options: BarOptions & { readonly taps?: Handler } = {}): Slider {
  const { taps, kind = 'gold', width = 266, ...at } = options;
  const fill = picture(`ui/progress-low-${kind}`, { anchorX: 0, x: 3 - width / 2, width: 1, height: 12 });
  const handle = picture('ui/round-gold', { width: 36, height: 36 });
  const track = picture('ui/progress-low', { name: 'Slider', width, height: 18, ...at }, fill, handle);
  const settings = { handle: handle.node, fill: fill.node, progress, slides: taps ? [taps] : [] };
  return track.node.attach(Slider, settings);
}
