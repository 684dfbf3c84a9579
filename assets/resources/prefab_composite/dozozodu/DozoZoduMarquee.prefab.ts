import { ArmatureDisplay, handler, script, type Timelines } from '#engine';
import { color, group, lang, picture, pressable, text } from '#kit';
import { DozoZoduMarquee } from '#src/Game/Composite/dozoZodu/DozoZoduMarquee';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { pot } from '../fast/pot';

const WIDTH = 640;
const HEIGHT = 112;
const TEXTS = 52;

export default () => {
  const ui = new DozoZoduMarquee();
  const MoneyLabel = text('money', '', { x: TEXTS, y: 16, size: 42, weight: 800, maxWidth: 420 });
  const PlayerLabel = text('label', '', { x: TEXTS, y: -24, size: 24, maxWidth: 420 });
  const Caption = text('money', lang('JACKPOT_CAPTION'), { x: TEXTS, size: 50, weight: 800 });
  const Title = pot('Title', { x: -230, y: -16, scale: 0.76 });
  const Back = group('Back', {}, group('Armature', {}, picture('white/glow', look)));
  const Panel = picture(
    'fast/banner',
    { name: 'Panel', width: WIDTH, height: HEIGHT },
    Back,
    MoneyLabel,
    PlayerLabel,
    Caption,
    Title,
  );
  pressable(Panel, handler(ui, 'onPanelClicked'), {});
  return script(group('DozoZoduMarquee', { y: 284 }, Panel), ui, {
    Panel: Panel.node,
    Back: Back.attach(ArmatureDisplay, { animations }),
    Title,
    MoneyLabel,
    PlayerLabel,
    Caption: Caption.node,
    Cls: PlayType.GAME_LOTO_FAST,
  });
};

/** A light runs along the banner. */
const look = { name: 'light', x: -200, width: 220, height: 90, opacity: 0, color: color.gold };
const animations: Timelines = {
  animation_loop: {
    length: 2.4,
    tracks: { light: { x: { 0: 0, 1.2: 430 }, opacity: { 0: 0, 0.2: 90, 1: 90, 1.2: 0 } } },
  },
};
