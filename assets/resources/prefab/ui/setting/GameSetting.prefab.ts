import { ClipPlayer, handler, type Part, script, type Timelines } from '#engine';
import { button, type Glyph, glyph, grid, ink, labelOf, lang, panel, popUp } from '#kit';
import { GameSetting } from '#src/Game/client/logic/ui/settings/GameSetting';
import { soundPage } from './soundPage';

const slides: Timelines = {
  GameSettingIn: { length: 0.15, tracks: { '.': { y: { 0: 620, 0.15: [0, 'circOut'] } } } },
  GameSettingOut: { length: 0.1, tracks: { '.': { y: { 0: 0, 0.1: -620 } } } },
};

/** The size of a sign that fills only half of its picture. */
const THIN = 48;

export default () => {
  const ui = new GameSetting();
  type Tap = 'onGameSetClicked' | 'onClickSound' | 'onGameInfoClicked' | 'onLastDealClicked';
  const entry = (
    sign: Glyph,
    caption: string,
    tap: Tap | 'onRefreshClicked' | 'onHelpClicked',
    size = 34,
  ) => {
    const made = button('blue', lang(caption), { width: 330, height: 76, size: 26, taps: handler(ui, tap) });
    const label = labelOf(made);
    label.align = 'left';
    Object.assign(label.node, { anchorX: 0, x: -92, width: 240 });
    made.node.add(glyph(sign, size, { x: -125, color: ink.blue.color }).node);
    return made;
  };
  const page = (name: string, part: Part) => {
    const close = handler(ui, 'onCloseClicked');
    const made = panel(
      'own',
      { name, width: 760, height: 400, title: lang('S_SE'), close, active: false },
      part,
    );
    made.attach(ClipPlayer, { animations: slides });
    return made;
  };
  const last = entry('cards', 'LAST_DEAL', 'onLastDealClicked');
  const entries = grid(
    { y: -12, width: 680, gap: 20 },
    entry('gear', 'SET_GAME_SETING', 'onGameSetClicked'),
    entry('sound', 'MORE_SOUND', 'onClickSound'),
    entry('info', 'SET_GAME_INFO', 'onGameInfoClicked', THIN),
    last,
    entry('refresh', 'SET_GAME_REFRESH', 'onRefreshClicked'),
    entry('help', 'SET_GAME_HELP', 'onHelpClicked', THIN),
  );
  const sound = soundPage(ui, { y: -10 });
  const MainPanel = page('MainPanel', entries);
  const SoundPanel = page('SoundPanel', sound.node);
  return script(popUp('GameSetting', {}, MainPanel, SoundPanel), ui, {
    MainPanel,
    SoundPanel,
    LastDeal: last.node,
    ...sound.parts,
  });
};
