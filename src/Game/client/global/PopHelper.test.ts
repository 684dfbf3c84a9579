import { beforeEach, describe, expect, it, vi } from 'vitest';
import { packaged } from '#assets/index';
import { assets, bindings, Label, loop, type Node, node, Prefab, Sprite, tweens } from '#engine';
import { endRun } from '#src/engine/restart';
import { advance, settled, show, tap, useHeadless } from '#src/headless/testing';
import { Alert, type AlertOptions } from '../component/pop/Alert';
import { GameWindow } from '../component/pop/GameWindow';
import { RewardView } from '../component/pop/RewardView';
import { TableMenu } from '../component/pop/TableMenu';
import { UIPath } from './enum/game/Const';
import { PlayType } from './enum/game/Game';
import { PopHelper } from './PopHelper';

let top: Node;
const pop = () => PopHelper.Instance;

beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  endRun();
  useHeadless();
  assets.use(packaged);
  top = openScene();
  void pop();
  const { Alert, CountDown, TableMenu, NumericEditorBox, RewardView } = UIPath;
  assets.resources.loadAll([Alert, CountDown, TableMenu, NumericEditorBox, RewardView], Prefab, () => {});
  await settled();
});

/** Opens a scene with these screens, and returns its top layer. */
function openScene(...screens: readonly Node[]): Node {
  const layer = node('TopLayer', { width: 1280, height: 720 });
  show(node('UILayer', {}, ...screens), layer);
  return layer;
}
const open = () => top.children.map((child) => child.name);
const part = (name: string) => top.names().get(name)!;
/** Whether the part can be seen, with all above it. */
const seen = (name: string) => part(name).running;
const textOf = (name: string) => part(name).getBelow(Label)?.text;

describe('the alert', () => {
  it('opens while the one before slides out, which then hears that it was cancelled', () => {
    const log: string[] = [];
    const alert = (content: string) =>
      pop().showAlert({ content, cancelCallFunc: () => void log.push(`no ${content}`) });
    alert('first');
    advance(0.2);
    alert('second');
    expect([open(), log]).toEqual([['Alert', 'Alert'], []]);
    advance(0.2);
    expect([open(), log, textOf('Content')]).toEqual([['Alert'], ['no first'], 'second']);
  });

  it('opens only once, even if it is requested again before it has loaded', async () => {
    assets.resources.release(UIPath.Alert);
    for (const content of ['first', 'second']) pop().showAlert({ content });
    await settled();
    advance(0.3);
    expect([open(), textOf('Content')]).toEqual([['Alert'], 'second']);
  });

  it('that restarts the game can only be closed by the player', () => {
    const restart = vi.fn();
    pop().showAlert({ content: 'last', rightTitle: 'Yes', cancelCallFunc: restart, isLast: true });
    advance(0.2);
    pop().showAlert({ content: 'another' });
    pop().closeAlert();
    advance(0.5);
    expect([open(), textOf('Content'), restart.mock.calls.length]).toEqual([['Alert'], 'last', 0]);
    tap(part('BackButton'));
    advance(0.5);
    expect(restart).toHaveBeenCalledOnce();
  });

  it.each<[Partial<AlertOptions>, string]>([
    [{}, 'sign back'],
    [{ title: '' }, 'title sign back'],
    [{ title: 'Notice', rightTitle: 'Yes', isBanCancel: true }, 'title right'],
    [{ title: 'Notice', leftTitle: '' }, 'title left back'],
  ])('shows only the title and buttons for which %j asks', (options, parts) => {
    pop().showAlert({ content: '', ...options });
    const { Title, TitleSp, LeftButton, RightButton, BackButton } = top.getBelow(Alert)!;
    const all = { title: Title.node, sign: TitleSp, left: LeftButton, right: RightButton, back: BackButton };
    const shown = Object.entries(all).filter(([, node]) => node.running);
    expect(shown.map(([name]) => name).join(' ')).toBe(parts);
  });

  it('runs the action of a button once, after it has slid out and before it is removed', () => {
    const log: unknown[] = [];
    const target = { name: 'table' };
    pop().showAlert({
      content: '',
      rightTitle: 'Yes',
      target,
      rightCallFunc(this: unknown) {
        log.push(this, open());
      },
      cancelCallFunc: () => void log.push('cancelled'),
    });
    advance(0.2);
    tap(part('RightButton'));
    tap(part('RightButton'));
    pop().closeAlert();
    expect(log).toEqual([]);
    advance(0.2);
    expect([log, open()]).toEqual([[target, ['Alert']], []]);
  });

  it('stays open if the tapped button is set to keep it, or the back button is disabled', () => {
    const left = vi.fn();
    pop().showAlert({
      content: '',
      leftTitle: 'Help',
      rightTitle: '',
      leftCallFunc: left,
      leftNotHideAlert: true,
      rightNotHideAlert: true,
      isBanCancel: true,
    });
    advance(0.2);
    for (const name of ['LeftButton', 'LeftButton', 'RightButton', 'BackButton']) tap(part(name));
    advance(0.2);
    expect([left.mock.calls.length, open()]).toEqual([2, ['Alert']]);
  });
});

describe('tips', () => {
  it('come from a pool that grows with a burst, and go back to it', () => {
    for (let n = 1; n <= 6; n++) pop().showTips(`tip ${n}`);
    expect([open().length, textOf('Tips')]).toEqual([6, 'tip 1']);
    const drawn = top.children.filter((tip) => !tip.unseen);
    expect(drawn.map((tip) => tip.getBelow(Label)?.text)).toEqual(['tip 6']);
    advance(3.3);
    expect(open()).toEqual([]);
    pop().showTips('once more');
    expect(part('Tips').unseen).toBe(false);
    advance(3.3);
    pop().showTips('');
    expect(open()).toEqual([]);
  });

  it('wrap within the screen', () => {
    pop().showTips('A word and '.repeat(40));
    const { width, height } = part('Tips');
    expect(width).toBeLessThan(1280);
    expect(height).toBeGreaterThan(80);
  });
});

describe('the waiting indicator', () => {
  beforeEach(async () => {
    pop().showWaiting(0);
    await settled();
    pop().hideWaiting();
  });
  const displays = () => ['Panel', 'Matching', 'CardWaiting'].filter(seen);

  it.each<[string, Parameters<PopHelper['showWaiting']>, string]>([
    ['a text', [2, 'Connecting...'], 'Panel'],
    ['nothing', [2], 'Panel'],
    ['false', [2, false], 'Panel'],
    ['a place', [2, { x: 40, y: 30 }], 'CardWaiting'],
  ])('given %s, shows after its delay unless it is hidden first', (_, args, display) => {
    pop().showWaiting(...args);
    advance(1.9);
    expect(displays()).toEqual([]);
    advance(0.2);
    expect(displays()).toEqual([display]);
    pop().hideWaiting();
    pop().showWaiting(...args);
    advance(1);
    pop().hideWaiting();
    advance(2);
    expect(displays()).toEqual([]);
  });

  it('shows the ring at the given place, and hides a text too when only the ring is to be hidden', () => {
    pop().showWaiting(0, { x: 400, y: 300 }, 0.7);
    const ring = part('CardWaiting').children[0]!;
    expect([ring.toWorld(), ring.scale]).toEqual([{ x: 400, y: 300 }, 0.7]);
    pop().showWaiting(0, 'Connecting...');
    expect(displays()).toEqual(['Panel']);
    pop().hideWaiting(true);
    expect(displays()).toEqual([]);
  });

  it('adds dots while it searches for players', () => {
    pop().showWaiting(0, true);
    const dots = [0, 1, 2, 3, 4].map(() => {
      const text = textOf('Matching');
      advance(0.5);
      return text;
    });
    expect([displays(), dots]).toEqual([['Matching'], ['', '.', '..', '...', '']]);
  });

  it('does not show in the lobby, which has its own, except over a fast room', () => {
    top = openScene(node('LobbyView'));
    pop().showWaiting(0, 'Connecting...');
    expect(open()).toEqual([]);
    top.add(node('RBFast'));
    pop().showWaiting(0, 'Connecting...');
    expect(open()).toEqual(['RBFast', 'Waiting']);
  });
});

it('opens a single waiting indicator, and none if it is hidden before it has loaded', async () => {
  pop().showWaiting(0, 'first');
  pop().showWaiting(0, 'second');
  pop().hideWaiting();
  await settled();
  expect(open()).toEqual([]);
  top = openScene();
  endRun();
  top = openScene();
  pop().showWaiting(0, 'first');
  pop().showWaiting(0, 'second');
  await settled();
  expect([open(), textOf('Panel')]).toEqual([['Waiting'], 'second']);
});

describe('countdowns', () => {
  const countdown = (id: string, seconds: number, onEnd: () => void) =>
    pop().showCountdown('%{num} of %{num}', seconds, id, onEnd);

  it('show the seconds left, and call back at 0 or when closed, but not when the scene ends', () => {
    const ended: string[] = [];
    for (const [id, seconds] of [
      ['a', 3],
      ['b', 30],
      ['c', 30],
      ['d', -99],
    ] as const) {
      countdown(id, seconds, () => void ended.push(id));
    }
    expect(textOf('CountDown')).toBe('3 of 3');
    advance(1.1);
    expect([textOf('CountDown'), pop().getSurplusCountdown('a')]).toEqual(['2 of 2', 2]);
    advance(2);
    pop().closeCountdown('b');
    pop().closeCountdown('nobody');
    expect([ended, open().length]).toEqual([['a', 'b'], 2]);
    top = openScene();
    advance(60);
    expect([ended, pop().getSurplusCountdown('c'), loop.timerCount]).toEqual([['a', 'b'], 0, 0]);
  });

  it('may be followed by the next one under the same id', () => {
    const last = vi.fn();
    countdown('room', 9, () => countdown('room', -99, last));
    pop().closeCountdown('room');
    expect([open(), last.mock.calls]).toEqual([['CountDown'], []]);
    pop().closeCountdown('room');
    expect([open(), last.mock.calls.length]).toEqual([[], 1]);
  });
});

describe('the table menu', () => {
  it.each([
    [PlayType.RUMMY_POINTS, ['switch', ['TableMenu']]],
    [PlayType.RUMMY_POOL, []],
    [PlayType.RUMMY_DEALS, []],
  ])('lets players switch tables, except in pool and deals rummy: class %i', (playType, calls) => {
    const log: unknown[] = [];
    pop().showTableMenu({ playType, switchCallFunc: () => log.push('switch', open()) });
    advance(0.2);
    tap(top.getBelow(TableMenu)!.SwitchButton.node);
    advance(0.2);
    expect(log).toEqual(calls);
  });

  it.each([0, 0.2])('closes without calling back when the table asks, %f s after it opened', (opened) => {
    const leave = vi.fn();
    pop().showTableMenu({ playType: PlayType.RUMMY_POOL, leaveCallFunc: leave });
    advance(opened);
    pop().hideTableMenu();
    advance(0.2);
    expect([open(), leave.mock.calls]).toEqual([[], []]);
  });
});

describe('the reward', () => {
  it('has a row for every amount, and is closed before it calls back', () => {
    const log: unknown[] = [];
    bindings.add('Language', { MoneySymbol: '₹' });
    pop().showReward({ 1: 0, 4: 25, 10: 100 }, () => void log.push(open()), 'You get');
    const { Cash, Bonus, Gold } = top.getBelow(RewardView)!;
    const rows = [Cash, Bonus, Gold].map((row) => row.running && row.find('Money/Count')?.get(Label)?.text);
    expect([textOf('Tips'), rows]).toEqual(['You get', [false, '₹25', '100']]);
    // without a lobby there is nowhere for the coins to fly
    top.getBelow(RewardView)!.onCloseClicked();
    expect(log).toEqual([[]]);
  });
});

describe('the score window', () => {
  const log: unknown[][] = [];
  class ScoreWindow extends GameWindow<'ScoreWindow'> {
    show(...shown: unknown[]): void {
      log.push(shown);
    }
    close(): void {
      this.node.destroy();
    }
  }

  it('is refreshed while it is open, and opened again after it was hidden', async () => {
    const score = async () => () => node('ScoreWindow').attach(ScoreWindow);
    assets.use({ ...packaged, prefab: score });
    pop().showScoreWindow(2);
    await settled();
    pop().showScoreWindow(3);
    expect([open(), log.splice(0)]).toEqual([
      ['ScoreWindow'],
      [
        [2, undefined],
        [3, undefined, false],
      ],
    ]);
    pop().hideScoreWindow();
    pop().hideScoreWindow();
    pop().showScoreWindow(4);
    expect([open(), log.splice(0)]).toEqual([['ScoreWindow'], [[4, undefined]]]);
  });

  it('keeps the latest scores when earlier ones take longer to load', async () => {
    const turns = [9, 0];
    const score = async () => {
      for (let left = turns.shift() ?? 0; left > 0; left--) await null;
      return () => node('ScoreWindow').attach(ScoreWindow);
    };
    assets.use({ ...packaged, prefab: score });
    for (const type of [2, 3]) pop().showScoreWindow(type);
    await settled();
    expect([open(), log.splice(0)]).toEqual([['ScoreWindow'], [[3, undefined]]]);
  });
});

it('shows a built-in head by its number, the first for none, and changes nothing if it is too high', () => {
  const sprite = node('Head').attach(Sprite);
  const shown = [7, '12', 0, '', undefined, 99].map((index) => {
    PopHelper.changeHeadUrl(index, sprite);
    return sprite.path.replace('Texture/Head/head_portrait', '');
  });
  expect(shown).toEqual(['7', '12', '1', '1', '1', '1']);
});

it('leaves nothing behind, however often pop-ups open and close', async () => {
  const { resources } = assets;
  const paths = [UIPath.Alert, UIPath.CountDown, UIPath.Tips, UIPath.TableMenu, UIPath.RewardView];
  const round = () => {
    pop().showAlert({ content: '' });
    pop().showTips('tip');
    pop().showCountdown('', 9, 'a');
    pop().showTableMenu({ playType: PlayType.RUMMY_POOL });
    pop().showReward({ 1: 5 });
    advance(0.2);
    pop().closeAlert();
    pop().closeCountdown('a');
    pop().hideTableMenu();
    top.getBelow(RewardView)!.onCloseClicked();
    advance(3.2);
    const held = paths.map((path) => resources.countOf(resources.get(path, Prefab)!));
    return { held, open: open(), timers: loop.timerCount, tweens: tweens.count };
  };
  const first = round();
  for (let n = 0; n < 100; n++) round();
  expect(round()).toEqual(first);
  expect(first).toEqual({ held: [1, 1, 1, 1, 1], open: [], timers: 0, tweens: 0 });
});
