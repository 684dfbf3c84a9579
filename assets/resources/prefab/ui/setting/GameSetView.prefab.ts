import { handler, script } from '#engine';
import { group, lang, panel, popUp, row, segment, segments, text } from '#kit';
import { GameSetView } from '#src/Game/client/logic/ui/settings/GameSetView';

/** The gap between the cards of the preview: negative, because each takes the room of its full size. */
const GAP = -117;

export default () => {
  const ui = new GameSetView();
  const choice = (
    caption: string,
    y: number,
    tap: 'onSoundToggle' | 'onVibrationToggle' | 'onColor4DeckToggle',
  ) =>
    group(
      caption,
      { y },
      text('row', lang(caption), { x: -320, width: 340, lines: 1, align: 'left' }),
      segments(
        { x: 207, width: 226, height: 48 },
        segment(lang('COMMON_ON'), { name: 'ToggleOn', taps: handler(ui, tap, '1') }),
        segment(lang('COMMON_OFF'), { name: 'ToggleOff', taps: handler(ui, tap, '0') }),
      ),
    );
  const rows = {
    Sound: choice('GAMESET_SOUND', 150, 'onSoundToggle'),
    Vibration: choice('GAMESET_VIBRATION', 80, 'onVibrationToggle'),
    Color4Deck: choice('COLOR_4_DECK', 10, 'onColor4DeckToggle'),
  };
  const Patterns = [-246, -82, 82, 246].map((x) => row({ x, y: -110, gap: GAP }));
  const Panel = panel(
    'form',
    { height: 480, title: lang('SET_GAME_SETING'), close: handler(ui, 'onCloseClicked') },
    ...Object.values(rows),
    ...Patterns,
  );
  return script(popUp('GameSetView', {}, Panel), ui, { Panel, ...rows, Patterns });
};
