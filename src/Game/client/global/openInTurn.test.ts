import { expect, it } from 'vitest';
import { packaged } from '#assets/index';
import { assets, type Node } from '#engine';
import { emptyLobby } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { UIPath } from './enum/game/Const';
import { openInTurn, takeBack } from './openInTurn';

it('opens each pop-up once, one after the other, and drops the waiting ones when the scene ends', async () => {
  const shown: Node[] = [];
  const offer = (path: string) => openInTurn({ path, onLoaded: (panel) => void shown.push(panel) });
  await emptyLobby();
  for (const path of [UIPath.Notice, UIPath.Notice, UIPath.Signin, UIPath.MonthCardUpdate]) offer(path);
  const next = async () => {
    shown.at(-1)?.destroy();
    advance(0.1);
    await settled();
    return shown.map(({ name }) => name);
  };
  await settled();
  expect(shown.map(({ name }) => name)).toEqual(['Notice']);
  expect(await next()).toEqual(['Notice', 'Signin']);

  await emptyLobby();
  expect(await next()).toEqual(['Notice', 'Signin']);
  offer(UIPath.Signin);
  await settled();
  expect(shown).toHaveLength(3);
});

it('can take back a pop-up that is open, and one that still waits', async () => {
  const shown: string[] = [];
  await emptyLobby();
  for (const path of [UIPath.Notice, UIPath.Signin, UIPath.MonthCardUpdate])
    openInTurn({ path, onLoaded: ({ name }) => void shown.push(name) });
  await settled();
  for (const path of [UIPath.Signin, UIPath.Notice]) takeBack(path);
  advance(0.1);
  await settled();
  expect(shown).toEqual(['Notice', 'MonthCardUpdate']);
});

it('goes on when a panel cannot be loaded, or is taken back before it is there', async () => {
  const shown: string[] = [];
  await emptyLobby();
  const prefab = async (path: string) => (path === UIPath.Notice ? undefined : packaged.prefab(path));
  assets.use({ ...packaged, prefab });
  for (const path of [UIPath.Notice, UIPath.Signin, UIPath.MonthCardUpdate])
    openInTurn({ path, onLoaded: ({ name }) => void shown.push(name) });
  takeBack(UIPath.MonthCardUpdate);
  await settled();
  expect(shown).toEqual(['Signin']);
  openInTurn({ path: UIPath.VipUpgrade, onLoaded: ({ name }) => void shown.push(name) });
  takeBack(UIPath.Signin);
  advance(0.1);
  takeBack(UIPath.VipUpgrade);
  await settled();
  expect(shown).toEqual(['Signin']);
});
