import { describe, expect, it, vi } from 'vitest';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { shown } from '#src/headless/emptyLobby';
import { advance, settled, show } from '#src/headless/testing';
import { ActiveManager } from '../logic/active/ActiveManager';
import { DoubleLoseManager, OfferForm } from '../logic/active/DoubleLoseManager';
import { addSecretaryLayer, SecretaryType } from '../logic/ui/JuniorSecretary/JuniorSecretaryModel';
import { noteOpening } from '../logic/ui/Lobby/opening';
import { listRooms, type OpenLobby, openLobby } from '../logic/ui/Lobby/testing';
import { TheCharitsManager } from '../logic/ui/TheCharits/TheCharitsManager';
import { UIPath } from './enum/game/Const';
import { GameType, PlayType } from './enum/game/Game';
import { openInTurn } from './openInTurn';
import { openOverLobby } from './overLobby';

const { Signin } = UIPath;
const ROOM = { cls: PlayType.RUMMY_POINTS, rate: 80, base: 1 };
const isOpen = () => UIHelper.Instance.isOpenMaskLayer(Signin);
const pass = async () => {
  await settled();
  advance(1);
  await settled();
};

it('waits until the player has closed what they opened meanwhile', async () => {
  const { PlayList } = (await openLobby()).view;
  openOverLobby(Signin);
  PlayList.open(GameType.Rummy);
  await pass();
  expect(isOpen()).toBe(false);
  PlayList.onCloseClicked();
  await pass();
  expect(isOpen()).toBe(true);
});

it('also waits for an open room list whose rooms have yet to load', async () => {
  const { PlayList } = (await openLobby({ rooms: [ROOM] })).view;
  PlayList.open(GameType.Rummy, PlayType.RUMMY_POINTS);
  openOverLobby(Signin);
  await settled();
  advance(0.9);
  listRooms([ROOM]);
  await pass();
  expect([PlayList.node.active, isOpen()]).toEqual([true, false]);
});

it('does not wait for the assistant to leave', async () => {
  await openLobby();
  addSecretaryLayer(SecretaryType.CONFIG, '', 'news');
  await pass();
  await pass();
  openOverLobby(Signin);
  await pass();
  expect(isOpen()).toBe(true);
});

it('is not covered by the next window that opens by itself', async () => {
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

it('does not open a second time what the player has already opened', async () => {
  await openLobby();
  UIHelper.Instance.addMaskLayer(Signin);
  await settled();
  openOverLobby(Signin);
  await pass();
  UIHelper.Instance.removeMaskLayer(UIHelper.Instance.getMaskLayer(Signin)!);
  await pass();
  expect(isOpen()).toBe(false);
});

it.each([
  ['a player who still waits', () => {}, ['System busy!']],
  ['nobody who has turned to something else', () => UIHelper.Instance.addLayer(UIPath.MailUI), []],
])('tells %s when a tap gets no answer', async (_, goOn, told) => {
  const lobby = await openLobby();
  lobby.device.http.answer = () => null;
  // a window that was tapped before and never came
  noteOpening('mails', true);
  shown(lobby, TheCharitsManager).onClick();
  goOn();
  await pass();
  lobby.tips.length = 0;
  advance(5);
  expect(lobby.tips).toEqual(told);
});

describe.each([
  ['the contest', (lobby: OpenLobby) => shown(lobby, TheCharitsManager).onClick(), UIPath.TheCharits],
  ['a rescue', () => ActiveManager.Instance.openBrokeAlertAndRefreshData(), UIPath.BrokeNormal],
  ['a gift', () => DoubleLoseManager.Instance.sendDoubleCharge(OfferForm.POP_UP), UIPath.DoubleCharge],
])('%s that needs an answer from the service first', (_, ask, path) => {
  it.each([
    ['opens for a player who still waits', () => {}, [path]],
    ['does not cover what the player has opened since', () => UIHelper.Instance.addLayer(UIPath.MailUI), []],
    ['gives way to a window that is about to open', () => noteOpening('shop', true), []],
    ['does not open at a table', () => void show(), []],
  ])('%s', async (_, goOn, expected) => {
    const lobby = await openLobby();
    const { http } = lobby.device;
    http.answer = () => null;
    const before = http.sent.length;
    ask(lobby);
    const asked = http.sent.slice(before);
    goOn();
    await pass();
    const opened = vi.spyOn(UIHelper.prototype, 'addMaskLayer');
    for (const sent of asked)
      sent.reply({ code: sent.url.includes('bankruptcy') ? 1 : 200, data: { rankingList: [] } });
    await pass();
    expect(opened.mock.calls.map(([to]) => to)).toEqual(expected);
  });
});
