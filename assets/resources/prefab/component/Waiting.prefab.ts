import { ArmatureDisplay, script, type Timelines } from '#engine';
import { everywhere, group, picture, popUp, text, waitingEye } from '#kit';
import { Waiting } from '#src/Game/client/component/pop/Waiting';

const turning: Timelines = {
  animation_loading: { length: 1.2, tracks: { Arc: { angle: { 0: 0, 1.2: -360 } } } },
};

export default () => {
  const eye = picture('ui/eye', { width: 48, height: 69 });
  const figure = group('Armature', {}, eye, picture('ui/arc', { name: 'Arc' }));
  const loading = group('Loading', { y: 30 }, figure).attach(ArmatureDisplay, { animations: turning });
  const message = text('body', '', { y: -62, weight: 600 });
  const panel = popUp('Panel', { active: false }, loading, message);

  const search = text('body', '', { y: -62, weight: 600 });
  const matching = popUp('Matching', { active: false }, waitingEye({ y: 30 }), search);

  const fill = { upright: false, start: 0.25, range: 0, center: { x: 0.5, y: 0.5 } };
  const ring = picture('seat/ring', { mode: 'radial', fill });
  const card = group('CardWaiting', { active: false }, ring);

  return script(group('Waiting', everywhere(), card, matching, panel), Waiting, {
    Panel: panel,
    Text: message,
    Loading: loading,
    Matching: matching,
    TipsLabel: search,
    CardWaiting: card,
    WaitingAnimation: ring,
  });
};
