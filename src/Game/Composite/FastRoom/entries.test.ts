import { describe, expect, it, vi } from 'vitest';
import { type Node, scenes } from '#engine';
import { Alert } from '#src/Game/client/component/pop/Alert';
import { BundleConfig } from '#src/Game/client/global/enum/game/Const';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { gameOf } from '#src/Game/client/global/games';
import { listRooms, type OpenLobby, openLobby, tapTile } from '#src/Game/client/logic/ui/Lobby/testing';
import { LobbyModel } from '#src/Game/client/model/LobbyModel';
import { lobby, updateLobby } from '#src/Game/client/model/lobby';
import { MarqueeModel } from '#src/Game/client/model/MarqueeModel';
import { updateUser } from '#src/Game/client/model/user';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { shown } from '#src/headless/emptyLobby';
import { Seated } from '#src/headless/seated';
import { advance, settled, tap } from '#src/headless/testing';
import { DozoZoduMarquee } from '../dozoZodu/DozoZoduMarquee';
import { RBFastProxy } from '../RedAndBlack/RBFastProxy';

const { GAME_RB_FAST, GAME_LOTO_FAST, GAME_SLOT_777 } = PlayType;
const bundles = [BundleConfig.RBFast, BundleConfig.DozoZodu, BundleConfig.ThreeSlot];

async function open(classes: readonly PlayType[], isFetched = true): Promise<OpenLobby> {
  return openLobby({
    rooms: classes.map((cls) => ({ cls })),
    prepare: ({ device }) => {
      if (isFetched) for (const bundle of bundles) device.store.set(`${bundle}_sdhjytdfsd`, '1');
    },
  });
}
const named = (name: string): Node | undefined => scenes.current.names().get(name);
const press = async (name: string) => {
  tapTile(name);
  await settled();
  advance(1.1);
};
const joins = ({ sent }: OpenLobby) => sent.filter(([name]) => name === 'Lobby.join').length;
const answer = async (cls: PlayType) => {
  EventHelper.Instance.Net.emit('S2C_Lobby_join', { room_type: `${cls}_1`, r: (cls + 2) * 1_000_000 });
  await settled();
  advance(0.1);
};

describe.each([
  ['RedBlackFast', GAME_RB_FAST, 'RBFast'],
  ['VevedUvodFast', GAME_LOTO_FAST, 'DozoZodu'],
  ['Slot777', GAME_SLOT_777, 'Hall_Slot_777'],
])('the tile "%s"', (tile, cls, window) => {
  it('joins once however often it is tapped, and opens the window', async () => {
    const lobby = await open([cls]);
    for (let taps = 0; taps < 3; taps++) await press(tile);
    expect([joins(lobby), lobby.view.loadingSub.active]).toEqual([1, true]);
    await answer(cls);
    expect([named(window)?.active, lobby.view.loadingSub.active]).toEqual([true, false]);
    named(window)?.destroy();
    await press(tile);
    expect(joins(lobby)).toBe(2);
  });

  it('can be tapped again after a refusal, and when no answer comes', async () => {
    const lobby = await open([cls]);
    await press(tile);
    // this refusal is about a table that the player has left, so the join is still under way
    EventHelper.Instance.Net.emit('S2C_System_err', { c: 106, r: 7 });
    await press(tile);
    expect(joins(lobby)).toBe(1);
    EventHelper.Instance.Net.emit('S2C_System_err', { c: 507 });
    await press(tile);
    advance(15);
    await press(tile);
    expect(joins(lobby)).toBe(3);
  });

  it('joins no room if the window cannot be loaded', async () => {
    const lobby = await open([cls]);
    const loading = vi.spyOn(ResLoader.prototype, 'loadBundle').mockImplementation((done) => done(null));
    await press(tile);
    expect([joins(lobby), lobby.view.loadingSub.active]).toEqual([0, false]);
    loading.mockRestore();
    await press(tile);
    expect(joins(lobby)).toBe(1);
  });

  it('says "Coming soon!" while the game has no room', async () => {
    const lobby = await open([]);
    for (let taps = 0; taps < 2; taps++) await press(tile);
    expect([joins(lobby), lobby.tips]).toEqual([0, ['Coming soon!', 'Coming soon!']]);
  });

  it('opens the window even when a task joins the room and the game was never loaded', async () => {
    await open([cls], false);
    await answer(cls);
    expect(named(window)?.active).toBe(true);
  });
});

it.each([
  ['rummy', PlayType.RUMMY_POINTS, ['LackyDozoZodu', 'Slot777Fast']],
  ['Andar Bahar', PlayType.GAME_ANDARBAHAR, ['RedBlackFast']],
  ['Ludo', PlayType.LUDO_GAME, ['RedBlackFast', 'LackyDozoZodu']],
] as const)(
  'at a table of %s, each button for another game opens its window over the table',
  async (_, table, entries) => {
    const { client } = await Seated.at(table, 0);
    LobbyModel.Instance.Init();
    for (const name of entries) {
      const [cls, window] = windows[name];
      listRooms([{ cls }]);
      client.device.store.set(`${gameOf(cls)?.bundle}_sdhjytdfsd`, '1');
      tap(named(name)!.child('Button')!);
      await settled();
      const { roomID: index_room_id } = lobby;
      const sent = { rtype: `${cls}_1`, ...(cls === GAME_SLOT_777 && { index_room_id }) };
      expect(client.sent.at(-1)).toMatchObject(['Lobby.join', sent]);
      await answer(cls);
      expect(named(window)?.active).toBe(true);
      named(window)?.destroy();
    }
  },
);
const windows = {
  RedBlackFast: [GAME_RB_FAST, 'RBFast'],
  LackyDozoZodu: [GAME_LOTO_FAST, 'DozoZodu'],
  Slot777Fast: [GAME_SLOT_777, 'Slot_777'],
} as const;

it.each([
  [-12_500, 'It had lost ₹12.5.'],
  [2_300, 'It had won ₹2.3.'],
])('says once, when the player comes back, what "Auto" has won or lost: %d', async (auto_win_fee, told) => {
  const lobby = await openLobby({
    prepare: () => {
      RBFastProxy.Instance.Init();
      updateUser({ uid: 5 });
      updateLobby({ roomIDFast: 16_000_001 });
      EventHelper.Instance.Net.emit('S2C_Room_enter_room', { rid: 16_000_001, uid: 5, auto_win_fee });
    },
  });
  const alert = shown(lobby, Alert);
  expect(alert.Content.text).toContain(told);
  alert.close();
  advance(1);
  EventHelper.Instance.Net.emit('S2C_Room_enter_room', { rid: 16_000_001, uid: 5 });
  await settled();
  expect(lobby.top.getBelow(Alert)).toBeNull();
});

describe('the banner of the jackpot', () => {
  const news = (cls: PlayType, cash: number) =>
    EventHelper.Instance.Net.emit('S2C_System_msg', {
      id: '15_1',
      rtype: `${cls}_1`,
      d: [{ cash, player: 3 }],
    });

  it('appears only for its own game, restarts with the next win, and goes away again', async () => {
    const lobby = await open([GAME_LOTO_FAST]);
    MarqueeModel.Instance.Init();
    const { Panel, MoneyLabel, PlayerLabel, Caption } = shown(lobby, DozoZoduMarquee);
    news(GAME_RB_FAST, 1000);
    expect(Panel.active).toBe(false);
    news(GAME_LOTO_FAST, 2_500_000);
    advance(3);
    expect([Panel.y, MoneyLabel.text, PlayerLabel.text, MoneyLabel.node.opacity, Caption.active]).toEqual([
      0,
      'JACKPOT ₹2500',
      'was won by 3 players',
      255,
      false,
    ]);
    news(GAME_LOTO_FAST, 7000);
    advance(6.1);
    expect([Panel.y, MoneyLabel.text]).toEqual([0, 'JACKPOT ₹7']);
    advance(0.5);
    expect(Panel.active).toBe(false);
  });

  it.each([
    ['RedBlackFast', GAME_RB_FAST, 'RBFast', true],
    ['VevedUvodFast', GAME_LOTO_FAST, 'DozoZodu', false],
  ])('with %s (%i) open, lies over its window %s: %s', async (tile, cls, window, isOver) => {
    const lobby = await open([cls]);
    await press(tile);
    await answer(cls);
    const marquee = shown(lobby, DozoZoduMarquee).node.name;
    const drawn = lobby.top.children
      .map(({ name }) => name)
      .filter((name) => [window, marquee].includes(name));
    expect(drawn).toEqual(isOver ? [window, marquee] : [marquee, window]);
  });

  it('leads to the room', async () => {
    const lobby = await open([GAME_LOTO_FAST], false);
    MarqueeModel.Instance.Init();
    news(GAME_LOTO_FAST, 1000);
    advance(1);
    for (let taps = 0; taps < 3; taps++) tap(shown(lobby, DozoZoduMarquee).Panel);
    await settled();
    expect(joins(lobby)).toBe(1);
  });
});
