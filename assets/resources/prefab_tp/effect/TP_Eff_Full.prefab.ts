import { ClipPlayer, type Timelines } from '#engine';
import { color, group, lang, picture, pill } from '#kit';

const burst: Timelines = {
  full: {
    length: 1,
    tracks: {
      Glow: { scale: { 0: 0.3, 0.4: [1, 'quadOut'] }, opacity: { 0: 0, 0.15: 255, 0.7: 255, 1: 0 } },
      Name: { scale: { 0: 0, 0.3: [1, 'backOut'] }, opacity: { 0.8: 255, 1: 0 } },
    },
  },
};

/** The pot has reached its limit. */
export default () => {
  const node = group(
    'TP_Eff_Full',
    {},
    picture('white/glow', { name: 'Glow', width: 520, height: 300, color: color.gold }),
    pill('title', lang('TP_POT_FULL'), { name: 'Name' }),
  );
  node.attach(ClipPlayer, { animations: burst, autoplay: 'full' });
  return node;
};
