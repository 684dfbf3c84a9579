import { ClipPlayer, handler, type Part, script, type Timelines } from '#engine';
import {
  button,
  color,
  everywhere,
  type Glyph,
  glyph,
  group,
  lang,
  oneOf,
  panel,
  picture,
  popUp,
  pressable,
  row,
  slider,
  tab,
  text,
  toggle,
} from '#kit';
import { LobbySetting } from '#src/Game/client/logic/ui/settings/LobbySetting';
import { LanguageType } from '#src/Game/client/model/LanguageModel';
import { settings } from '#src/Game/client/model/lobbySet';

const WIDTH = 600;
const INNER = 520;
const AWAY = WIDTH + 60;
const slides: Timelines = {
  SettingRightIn: { length: 0.2, tracks: { '.': { x: { 0: AWAY, 0.2: [0, 'circOut'] } } } },
  SettingRightOut: { length: 0.15, tracks: { '.': { x: { 0: 0, 0.15: AWAY } } } },
};
const fades: Timelines = {
  SettingRightIn_bg: { length: 0.2, tracks: { '.': { opacity: { 0: 0, 0.2: 168 } } } },
  SettingRightOut_bg: { length: 0.15, tracks: { '.': { opacity: { 0: 168, 0.15: 0 } } } },
};

export default () => {
  const ui = new LobbySetting();
  const close = handler(ui, 'onCloseClicked');

  const sounds = {
    MusicProgress: slider(0, { ...SLIDER, y: lineAt(0), taps: handler(ui, 'onMusicChange') }),
    SoundProgress: slider(0, { ...SLIDER, y: lineAt(1), kind: 'teal', taps: handler(ui, 'onSoundChange') }),
    Vibration: switchAt(2, '1', true),
  };
  const SoundPanel = group(
    'SoundPanel',
    {},
    ...line(0, 'music', 'SS_MUSIC'),
    ...line(1, 'sound', 'MORE_SOUND'),
    ...line(2, 'vibrate', 'SS_VIB'),
    ...line(3, 'close', 'SS_DA'),
    ...line(4, 'refresh', 'SS_TIME'),
    ...line(5, 'user', 'SS_PT'),
    ...Object.values(sounds),
    switchAt(3, '0', settings.isDisableAll),
    switchAt(4, '2', settings.isPlayTimeOver),
    switchAt(5, '3', settings.isPlayOwnRound),
  );
  const language = (name: LanguageType, caption: string, y: number) =>
    tab(caption, { name, y, width: 360, height: 72, taps: handler(ui, 'onLanguageToggle', name) });
  const LanguagePanel = group(
    'LanguagePanel',
    { active: false },
    glyph('globe', 72, { y: 138, color: color.gold }),
    language(LanguageType.en, 'English', 40),
    language(LanguageType.hindi, 'हिंदी', -48),
  );
  oneOf(LanguagePanel);

  const entries = {
    MainGuide: entry('bulb', 'SET_GUIDE', 'onGuildClicked'),
    MainFeedBack: entry('head', 'SET_FEEDBACK', 'onFeedbackClicked'),
    MainTerms: entry('shield', 'SET_TERMS_PRIVACI', 'onPrivacyClicked'),
    MainContact: entry('mail', 'SET_CONTACT', 'onContactUsClicked'),
  };
  const MainPanel = group(
    'MainPanel',
    {},
    oneOf(
      row(
        { y: 236, gap: 12 },
        tab(lang('MORE_SOUND'), { checked: true, width: 254, taps: handler(ui, 'onClickSound') }),
        tab(lang('MOR_LAN'), { name: 'LanguageTab', width: 254, taps: handler(ui, 'onClickLanguage') }),
      ),
    ),
    SoundPanel,
    LanguagePanel,
    row({ y: -168, gap: 8 }, ...Object.values(entries)),
    button('red', lang('SET_LOGOUT'), {
      y: -256,
      width: 260,
      glyph: 'exit',
      taps: handler(ui, 'onClickLogOut'),
    }),
  );
  const box = panel('own', { right: 24, width: WIDTH, height: 648, title: lang('MOR_M'), close }, MainPanel);
  const Layout = box.attach(ClipPlayer, { animations: slides });
  const veil = picture('white/dot', { name: 'bg', ...everywhere(), color: color.dim, opacity: 168 });
  // a tap on the veil has to count as one beside the panel
  veil.node.hitArea = () => false;
  const bg = veil.node.attach(ClipPlayer, { animations: fades });
  return script(popUp('LobbySetting', { clear: true, outside: close }, bg, Layout), ui, {
    Layout,
    bg,
    MainPanel,
    SoundPanel,
    LanguagePanel,
    ...sounds,
    ...entries,
  });

  function switchAt(n: number, which: string, checked: boolean) {
    return toggle({ x: INNER / 2 - 40, y: lineAt(n), checked, taps: handler(ui, 'onSoundToggle', which) });
  }
  type Tap = 'onGuildClicked' | 'onFeedbackClicked' | 'onPrivacyClicked' | 'onContactUsClicked';
  function entry(sign: Glyph, caption: string, tap: Tap) {
    const disc = picture('ui/round-blue', { y: 16, width: 50, height: 50 }, glyph(sign, 28));
    const label = text('caption', lang(caption), { y: -25, width: 126, lines: 1, color: color.soft });
    return pressable(group('Entry', { width: 124, height: 88 }, disc, label), handler(ui, tap)).node;
  }
};

/** At full volume, its knob ends where the switches do. */
const SLIDER = { x: 115, width: 252 };

const lineAt = (n: number): number => 172 - 52 * n;

const line = (n: number, sign: Glyph, caption: string): Part[] => [
  glyph(sign, 30, { x: 16 - INNER / 2, y: lineAt(n), color: color.gold }),
  text('row', lang(caption), {
    x: 48 - INNER / 2,
    y: lineAt(n),
    width: 190,
    lines: 1,
    align: 'left',
    size: 23,
  }),
];
