import { ClipPlayer, script, type Timelines } from '#engine';
import { frame, group, picture } from '#kit';
import { TP_Effect_Follow } from '#src/Game/client/teenpatti/component/TP_Effect_Follow';

const pop: Timelines = {
  follow: {
    length: 1,
    tracks: {
      Sprite1: {
        scale: { 0: 0.4, 0.24: [1, 'backOut'], 0.8: 1, 1: 1.1 },
        opacity: { 0: 0, 0.1: 255, 0.8: 255, 1: 0 },
        y: { 0: 0, 0.3: [24, 'quadOut'], 1: 34 },
      },
      Sprite2: {
        scale: { 0.2: 1, 0.7: [2.1, 'quadOut'] },
        opacity: { 0.2: 0, 0.25: 120, 0.7: 0 },
        y: { 0: 24 },
      },
    },
  },
};

/** Names of the hands' pictures, by the type of the hand. */
const HANDS = ['high', 'high', 'pair', 'color', 'sequence', 'pure', 'trail'];

export default () => {
  const Sprite2 = picture('', { name: 'Sprite2' });
  const Sprite1 = picture('', { name: 'Sprite1' });
  const node = group('Animation', {}, Sprite2, Sprite1);
  const Animation = node.attach(ClipPlayer, { animations: pop });
  return script(group('TP_Eff_Follow', {}, node), TP_Effect_Follow, {
    Animation,
    Sprite1,
    Sprite2,
    CardType_Frames: HANDS.map((hand) => frame(`hands/${hand}`)),
    Wager_Frames: ['teenPatti/blind', 'teenPatti/seen'].map(frame),
  });
};
