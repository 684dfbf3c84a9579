import { beforeEach, describe, expect, it } from 'vitest';
import { Label } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { GameUIEvent } from '#src/Game/client/global/enum/game/Event';
import { EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { NetState } from '#src/Game/fromework/net/NetState';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { LobbyModel } from '../../../model/LobbyModel';
import { listRooms } from '../Lobby/testing';
import { PrizeKind, prizes } from './prizes';
import { TurntableActivity } from './TurntableActivity';
import { masked } from './WinnerList';

let lobby: EmptyLobby;
let page: TurntableActivity;

beforeEach(async () => {
  lobby = await emptyLobby();
  UIHelper.Instance.addMaskLayer(UIPath.TurntableActivity);
  await settled();
  page = shown(lobby, TurntableActivity);
  advance(0.1);
});

const answer = (action: string, data: unknown) =>
  EventHelper.Instance.Net.emit(`S2C_Activity_${action}`, data);
const takeTasks = (draw_chance: number, more = {}) => {
  const today_task = { cash_amount: 250, sign_in: 0, tp_rummy_win_round: 20, hundred_bet: 30, ...more };
  answer('task_info', { today_task, draw_chance });
};
const sent = (action: string, field: string) =>
  lobby.sent.filter(([name]) => name === `Activity.${action}`).map(([, data]) => Object(data)[field]);

describe('a draw', () => {
  const more = () => page.Draws.onReduceOrAddClick(null, '');
  /** Whether the player can start, take fewer arrows or more, and how many chances are left. */
  const controls = () => {
    const { Start, Fewer, More } = page.Draws.Choice;
    return [Start.active, Fewer.interactable, More.interactable, page.Draws.lab_all.text].join(' ');
  };

  it.each([20, 60])('stops on its prizes after four to eight seconds, at %i frames a second', (fps) => {
    const kinds = Object.values(PrizeKind);
    for (let n = 0; n < 100; n++) {
      takeTasks(3);
      more();
      more();
      page.onStartTurnClick();
      const drawn = [n, n + 3, n + 5].map((k) => kinds[k % kinds.length]!);
      answer(
        'draw',
        drawn.map((prize) => ({ prize })),
      );
      let frames = 0;
      for (; !page.Draws.node_result.active; frames++) advance(1 / fps, fps);
      // the sectors that were hit are lit before the prizes show
      expect(frames / fps - 1.5).toSatisfy((seconds: number) => seconds >= 4 && seconds <= 8);
      const isHit = page.Draws.Arrows.Arrows.map(({ angle }, i) => {
        const { centres, width } = prizes[drawn[i]!];
        return centres.some((centre) => Math.abs(angle - centre) < width / 2);
      });
      expect(isHit).toEqual([true, true, true]);
      page.Draws.onReceiveReardClick();
    }
  });

  it('sends off as many arrows as there are chances, at most three', () => {
    expect(controls()).toBe('false false false ');
    takeTasks(2);
    const seen = [controls()];
    more();
    seen.push(controls());
    takeTasks(5);
    seen.push(controls());
    more();
    seen.push(controls());
    expect(seen).toEqual(['true false true 2', 'true true false 2', 'true true true 5', 'true true false 5']);
  });

  it('starts once for two taps, and can start again after a refusal or a reconnect', () => {
    takeTasks(3);
    const off = 'false false false 3';
    const ends = [
      () => answer('draw', { c: 203 }),
      () => EventHelper.Instance.Net.emit('S2C_System_err', { c: 2 }),
      () => tell(NetState.NET_WEBSOCKET_CONNECT_OPEN),
    ];
    for (const end of ends) {
      page.onStartTurnClick();
      page.onStartTurnClick();
      expect(controls()).toBe(off);
      end();
      expect(controls()).toBe('true false true 3');
    }
    expect([sent('draw', 'times'), sent('task_info', 'uid').length]).toEqual([[1, 1, 1], 2]);
  });

  it('cannot start after the last chance', () => {
    takeTasks(1);
    page.onStartTurnClick();
    answer('draw', [{ prize: PrizeKind.JACKPOT }]);
    advance(10);
    expect(page.Draws.ResultCards.getAll(Label).map(({ text }) => text)).toEqual(['0']);
    page.Draws.onReceiveReardClick();
    page.onStartTurnClick();
    expect([controls(), lobby.tips]).toEqual(['false false false 0', ['You have no draws left']]);
  });
});

describe('a task', () => {
  const tap = (name: string) => page.onReceiveClick(page.Draws.Choice.Fewer, name);
  const progress = () => page.Tasks.map(({ Progress }) => Progress.text);

  it('brings chances, one at a time, and cannot be claimed twice', () => {
    tap('de');
    takeTasks(1);
    expect(progress()).toEqual(['250/100', '0/1', '20/20', '30/100']);
    tap('de');
    tap('wi');
    answer('receive_chance', 7);
    const seen = [0.55, 0.1, 0.1, 0.1, 0.1].map((time) => {
      advance(time);
      return page.Draws.draw_chance;
    });
    expect([seen, progress()[0]]).toEqual([[2, 3, 4, 5, 8], '50/100']);
    tap('wi');
    answer('receive_chance', 1);
    advance(1);
    tap('wi');
    expect([sent('receive_chance', 'type'), page.Tasks[2]?.Claimed.active]).toEqual([[1, 3], true]);
  });

  it('counts its chances only once if the client reconnects while they are being added', () => {
    takeTasks(0, { cash_amount: 750 });
    tap('de');
    answer('receive_chance', 7);
    advance(0.55);
    tell(NetState.NET_WEBSOCKET_CONNECT_OPEN);
    takeTasks(7);
    advance(2);
    expect(page.Draws.draw_chance).toBe(7);
  });

  it('can be claimed again after a refusal', () => {
    takeTasks(1);
    for (const refusal of [{ c: 202 }, undefined]) {
      tap('de');
      answer('receive_chance', refusal);
    }
    tap('de');
    expect(sent('receive_chance', 'type')).toEqual([1, 1, 1]);
  });

  it('leads to a table of dragon and tiger while there are bets to make', () => {
    LobbyModel.Instance.Init();
    listRooms([{ cls: 11 }]);
    const joined: unknown[] = [];
    EventHelper.Instance.Global.bind(GameUIEvent.LOBBY_CASH_JOIN, ({ detail }) => joined.push(detail));
    takeTasks(1);
    tap('be');
    expect([joined, page.isValid]).toEqual([['11_1'], true]);
    tap('si');
    expect(page.isValid).toBe(false);
  });
});

describe('the jackpot', () => {
  const digits = () =>
    page.Jackpot.Strips.map((strip) => strip.getAll(Label)[1]?.text)
      .reverse()
      .join('');
  const take = (pool_money: number, winner_list: object[] = []) =>
    answer('prize_pool', { pool_money, winner_list });

  it('rolls each digit by itself, step by step', () => {
    take(12399);
    advance(0.8);
    take(12400);
    advance(0.25);
    expect(digits()).toBe('0012466');
    advance(0.5);
    expect(digits()).toBe('0012400');
    take(12345678);
    advance(0.8);
    expect(digits()).toBe('9999999');
  });

  it('is asked for every two seconds until the event is over', () => {
    ConfigHelper.Instance.activityList = [
      { name: 'diwali', end_time: ConfigHelper.Instance.serviceTime / 1000 + 3 },
    ];
    for (let n = 0; n < 3; n++) {
      take(1);
      advance(2.1);
    }
    expect([sent('prize_pool', 'uid').length, page.node.child('TurntableActivityClose') !== null]).toEqual([
      2,
      true,
    ]);
  });

  it('lists the winners with masked ids, in rows that are reused', () => {
    const winners = (count: number) =>
      Array.from({ length: count }, (_, i) => ({ uid: 100_000 + i, win_money: i }));
    const names = () => page.Winners.List.content.children.map((row) => row.getBelow(Label)?.text);
    take(1, winners(103));
    expect(names().length).toBe(103);
    advance(1.6);
    expect([names().length, names()[0]]).toEqual([100, '10****03']);
    expect(['1234567', '123', '12', '1'].map(masked)).toEqual(['12****67', '12****3', '1****2', '1******']);
  });
});
