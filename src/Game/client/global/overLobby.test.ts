import { expect, it } from 'vitest';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { advance, settled } from '#src/headless/testing';
import { openLobby } from '../logic/ui/Lobby/testing';
import { UIPath } from './enum/game/Const';
import { GameType } from './enum/game/Game';
import { openInTurn } from './openInTurn';
import { openOverLobby } from './overLobby';

const { Signin } = UIPath;
const isOpen = () => UIHelper.Instance.isOpenMaskLayer(Signin);
const pass = async () => {
  await settled();
  advance(1);
  await settled();
};

it('waits for the end of what the player has opened meanwhile', async () => {
  const { PlayList } = (await openLobby()).view;
  openOverLobby(Signin);
  PlayList.open(GameType.Rummy);
  await pass();
  expect(isOpen()).toBe(false);
  PlayList.onCloseClicked();
  await pass();
  expect(isOpen()).toBe(true);
});

it('is not covered by the next one that comes by itself', async () => {
  await openLobby();
  openOverLobby(Signin);
  await pass();
  openInTurn({ path: UIPath.VipUpgrade, onLoaded: () => {} });
  await pass();
  const { Instance } = UIHelper;
  expect([isOpen(), Instance.isOpenMaskLayer(UIPath.VipUpgrade)]).toEqual([true, false]);
  Instance.removeMaskLayer(Instance.getMaskLayer(Signin)!);
  await pass();
  expect(Instance.isOpenMaskLayer(UIPath.VipUpgrade)).toBe(true);
});

it('is not opened again after the player', async () => {
  await openLobby();
  UIHelper.Instance.addMaskLayer(Signin);
  await settled();
  openOverLobby(Signin);
  await pass();
  UIHelper.Instance.removeMaskLayer(UIHelper.Instance.getMaskLayer(Signin)!);
  await pass();
  expect(isOpen()).toBe(false);
});
