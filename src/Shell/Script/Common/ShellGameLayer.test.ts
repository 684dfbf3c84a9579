import { afterEach, beforeEach, describe, expect, it, test } from 'vitest';
import { Label, type Node, pressKey, type Seconds, scenes } from '#engine';
import { endRun } from '#src/engine/restart';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { advance, settled, startClient, tap } from '#src/headless/testing';
import { placeOf, ways } from './ludoPaths';
import { RIVALS } from './names';
import { ShellData } from './ShellData';
import { ShellGameLayer } from './ShellGameLayer';
import { ShellGameOver } from './ShellGameOver';
import { RoomState } from './ShellGlobal';
import { games } from './testing';

let table: ShellGameLayer;
const sitDown = async (seed = 3) => {
  await startClient({ scene: 'LuDo', seed });
  advance(0.1);
  table = scenes.current.getBelow(ShellGameLayer)!;
};
afterEach(() => endRun());

const named = (name: string): Node => scenes.current.names().get(name)!;
const marked = () => table.players[0]!.tokens.filter(({ chess_down }) => chess_down.running);
const isOwnTurn = () => table.board.kuang[0]!.running;
const steps = () => table.players.map(({ _step }) => _step);
const result = () => scenes.current.getBelow(ShellGameOver);
/** Runs with few frames a second: the table depends on time alone. */
const play = (seconds: Seconds) => advance(seconds, 5);
function roll(): void {
  tap(table.board.kuang[0]!);
  play(1.2);
}

test('the ways have 57 steps from cell to cell; two of them cut a corner', () => {
  const leaps = ways.flatMap((way, seat) =>
    way.slice(2).flatMap(([x, y], i) => {
      const [left, below] = way[i + 1]!;
      const far = Math.max(Math.abs(x - left), Math.abs(y - below)) > 1;
      return far ? [{ seat, from: [left, below], to: [x, y] }] : [];
    }),
  );
  expect(leaps).toEqual([
    { seat: 1, from: [8, 10], to: [9, 8] },
    { seat: 3, from: [6, 5], to: [4, 6] },
  ]);
  const ends = ways.map((way) => [way.length, way[1], way[57]]);
  expect(ends).toEqual([
    [58, [6, 1], [7, 6]],
    [58, [13, 6], [7, 7]],
    [58, [1, 8], [6, 7]],
    [58, [8, 13], [7, 7]],
  ]);
});

describe('the table', () => {
  beforeEach(() => sitDown());

  it('rolls a six by the fourth time, which frees any token; then the others take their turns', () => {
    let rolls = 0;
    while (marked().length === 0) {
      expect(isOwnTurn()).toBe(true);
      roll();
      rolls++;
    }
    expect(rolls).toBeLessThanOrEqual(4);
    expect(marked()).toHaveLength(4);
    const [, token] = marked();
    tap(token!.chess_down);
    // nobody rolls while the token is on its way, or chooses another one
    tap(table.board.kuang[0]!);
    tap(token!.chess_down);
    play(0.6);
    expect([steps()[0], isOwnTurn(), marked()]).toEqual([[0, 1, 0, 0], false, []]);
    play(1.2 + 0.4);
    expect(steps()[1]).toEqual([0, 1, 0, 0]);
    play(8);
    expect([steps(), isOwnTurn()]).toEqual([
      [
        [0, 1, 0, 0],
        [0, 1, 0, 0],
        [0, 0, 1, 0],
        [0, 0, 0, 1],
      ],
      true,
    ]);
  });

  it('walks hop by hop, turns back at the goal, and lets a token there rest', () => {
    const [own] = table.players;
    Object.assign(own!._step, [54, 57, 0, 0]);
    own!.forwardStart(5);
    expect(marked()).toEqual([own!.tokens[0]]);
    own!._step[1] = 0;
    tap(marked()[0]!.chess_down);
    const seen = new Set<number>();
    for (let n = 0; n < 120; n++) {
      advance(1 / 60);
      const { x, y } = own!.tokens[0]!.node;
      for (const step of [55, 56, 57]) {
        const at = placeOf(0, step);
        if (Math.hypot(at.x - x, at.y - y) < 0.5) seen.add(step);
      }
    }
    expect([[...seen], own!._step[0]]).toEqual([[55, 56, 57], 55]);
  });

  it.each([0, 1])(
    'plays to the end, with the seats of type %d',
    async (vestBagType) => {
      for (let game = games(4); game > 0; game--) {
        ShellData.getInstance().vestBagType = vestBagType;
        await sitDown(game);
        for (let turns = 0; !result(); turns++) {
          if (turns > 2000) throw new Error('the game does not end');
          if (isOwnTurn()) {
            roll();
            const [first] = marked();
            if (first) tap(first.chess_down);
          } else play(1);
          await settled();
        }
        expect(steps().flat()).toContain(57);
        const { children: rows } = result()!.List;
        const names = [LanguageModel.getString('SHELL_YOU'), ...RIVALS];
        const winner = table.players.findIndex(({ _step }) => _step.includes(57));
        expect(rows.map((row) => row.child('WIN')?.active)).toEqual(rows.map((_, i) => i === 0));
        expect(rows).toHaveLength(vestBagType === 1 ? 2 : 4);
        expect(rows[0]?.child('User_Name')?.get(Label)?.text).toBe(names[winner]);
        expect(table.userBg.map(({ active }) => active)).toEqual([true, !vestBagType, !vestBagType, true]);
      }
    },
    600_000,
  );
});

describe('the result', () => {
  beforeEach(async () => {
    await sitDown();
    table.setState(RoomState.GameOver);
    table.setState(RoomState.GameOver);
    await settled();
  });

  it('shows once, and closes by itself while the game goes on', async () => {
    expect(table.rootNode.getAll(ShellGameOver)).toHaveLength(1);
    advance(0.5);
    expect(result()!.NodeView.get('BTN_TIME')?.get(Label)?.text).toBe('29');
    play(29);
    expect([result(), scenes.current.name]).toEqual([null, 'LuDo']);
  });
  it('leads to the menu', async () => {
    tap(named('BTN_TO_LOBBY'));
    advance(0.2);
    await settled();
    expect(scenes.current.name).toBe('First');
  });
});

it("the phone's back button opens the menu, or closes what is open", async () => {
  await sitDown();
  await settled();
  const { Menu_Bg, setNode } = table.menu;
  const open = () => [Menu_Bg.active, setNode.active];
  const seen = [open()];
  for (const step of [null, null, null, 'SetingNode', null]) {
    if (step) tap(named(step));
    else pressKey('Escape');
    seen.push(open());
  }
  const [none, menu, settings] = [
    [false, false],
    [true, false],
    [false, true],
  ];
  expect(seen).toEqual([none, menu, none, menu, settings, none]);
});

it('has a menu for leaving and for the sound', async () => {
  await sitDown();
  tap(named('Menu_Menu_Icon'));
  tap(named('SetingNode'));
  expect([named('Menu_Bg').active, named('Sound_On_Icon').active]).toEqual([false, true]);
  tap(named('Off_State_bg'));
  expect([AudioHelper.Instance.valid, named('ON_State').active]).toEqual([false, false]);
  tap(named('soundButton'));
  expect(named('setBg').active).toBe(false);
  tap(named('Menu_Menu_Icon'));
  tap(named('LeaveNode'));
  advance(0.2);
  await settled();
  expect(scenes.current.name).toBe('First');
});
