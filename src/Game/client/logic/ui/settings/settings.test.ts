import { beforeEach, describe, expect, it } from 'vitest';
import { type Component, type Node, Toggle } from '#engine';
import { Card } from '#src/Game/client/component/Card';
import { ScoreWindow } from '#src/Game/client/component/ScoreWindow';
import { calling } from '#src/Game/client/global/calling';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { GameType } from '#src/Game/client/global/enum/game/Game';
import { settings } from '#src/Game/client/model/lobbySet';
import { ScoreRecord } from '#src/Game/client/model/ScoreRecord';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { rummyTable } from '#src/screens/rummyTable';
import { GameSetting } from './GameSetting';
import { GameSetView } from './GameSetView';
import { HelpView } from './HelpView';

let lobby: EmptyLobby;
beforeEach(async () => {
  lobby = await emptyLobby();
  AudioHelper.Instance.init();
});

async function open<T extends Component>(
  path: string,
  type: abstract new () => T,
  then: (panel: Node) => void = () => {},
): Promise<T> {
  UIHelper.Instance.addMaskLayer(path, then);
  await settled();
  advance(0.3);
  return shown(lobby, type);
}
const opened = () => lobby.top.children.map(({ name }) => name);

describe('the menu at a table', () => {
  const openMenu = () => open(UIPath.GameSetting, GameSetting);

  it.each([
    ['onGameInfoClicked', GameType.Rummy, ['GameInfo']],
    ['onHelpClicked', GameType.Rummy, ['HelpView']],
    ['onGameSetClicked', GameType.Rummy, ['GameSetView']],
    ['onRefreshClicked', GameType.Rummy, []],
    ['onGameInfoClicked', GameType.Game_LuDo, ['GameSetting']],
    ['onHelpClicked', GameType.Game_LuDo, []],
  ] as const)('gives way to what "%s" opens (game %d)', async (entry, game, expected) => {
    const refreshes: unknown[] = [];
    EventHelper.Instance.Global.bind(GameEvent.TABLE_REFRESH_TABLE, () => void refreshes.push(1));
    const menu = await openMenu();
    if (game !== GameType.Rummy) menu.setRoomId(5, game);
    menu[entry]();
    await settled();
    expect([opened(), refreshes.length]).toEqual([expected, entry === 'onRefreshClicked' ? 1 : 0]);
  });

  it('shows the last deal of this kind of play, once there is one', async () => {
    const model = rummyTable({ cls: 4 });
    ScoreRecord.Instance.setRecord(4, undefined);
    const menu = await openMenu();
    menu.onLastDealClicked();
    expect(lobby.tips).toEqual(['This is your first game on this table.']);
    ScoreRecord.Instance.setRecord(4, model);
    menu.onLastDealClicked();
    await settled();
    expect([shown(lobby, ScoreWindow).LevelButton.active, opened()[0]]).toEqual([false, 'GameSetting']);
  });

  it('switches to the volume settings, and slides out once', async () => {
    const menu = await openMenu();
    menu.onClickSound();
    menu.onCloseClicked();
    advance(0.3);
    expect([menu.MainPanel.active, menu.SoundPanel.active, menu.SoundPanel.y]).toEqual([false, true, 0]);
    const { x, y, width } = menu.MusicProgress.node.worldBox;
    tap({ x: x + width / 4, y: y + 5 });
    expect(AudioHelper.Instance.bgmVolume).toBeCloseTo(0.25);
    tap(menu.Vibration.node);
    expect([settings.isPlayVibration, lobby.device.store.get('Game_Audio_Vibration')]).toEqual([
      false,
      'false',
    ]);
    menu.onCloseClicked();
    advance(0.3);
    expect(opened()).toEqual([]);
  });
});

describe('the game options', () => {
  const openOptions = () => open(UIPath.GameSetView, GameSetView, calling<GameSetView>('InitView'));
  const toggle = (row: Node, name: 'ToggleOn' | 'ToggleOff') => row.names().get(name)!.get(Toggle)!;

  it('show what is stored, and store what changes', async () => {
    const { store } = lobby.device;
    store.set('Game_Audio_Vibration', 'false');
    const { Sound, Vibration, Color4Deck, Panel } = await openOptions();
    const ticked = () => [Sound, Vibration, Color4Deck].map((row) => toggle(row, 'ToggleOn').checked);
    expect([ticked(), Panel.y]).toEqual([[true, false, false], 0]);

    const colours: unknown[] = [];
    EventHelper.Instance.Global.bind(GameEvent.CARD_REFRESH_COLOR, ({ detail }) => void colours.push(detail));
    tap(toggle(Color4Deck, 'ToggleOff').node);
    expect([colours, store.get('Card_is4Color')]).toEqual([[], null]);
    const clubs = lobby.top.getAll(Card).find((card) => card.idx16 === 23)!;
    expect(clubs.Pattern.node.color).toBe(0);
    tap(toggle(Color4Deck, 'ToggleOn').node);
    expect([colours, store.get('Card_is4Color'), clubs.Pattern.node.color]).toEqual([
      [true],
      'true',
      0x268e1d,
    ]);

    tap(toggle(Sound, 'ToggleOff').node);
    tap(toggle(Vibration, 'ToggleOn').node);
    expect([AudioHelper.Instance.valid, settings.isPlayVibration, ticked()]).toEqual([
      false,
      true,
      [false, true, true],
    ]);
  });
});

it('turns the pages of the rules up to the ninth', async () => {
  const help = await open(UIPath.HelpView, HelpView);
  for (let taps = 1; taps <= 8; taps++) {
    expect(help.NextBtn.active).toBe(true);
    tap(help.NextBtn);
    advance(0.2);
  }
  expect([help.NextBtn.active, help.ScrollV.currentPage, help.ScrollV.pages.length]).toEqual([false, 8, 9]);
});
