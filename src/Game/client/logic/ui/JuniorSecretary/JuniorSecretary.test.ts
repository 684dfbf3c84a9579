import { expect, it } from 'vitest';
import { pressKey } from '#engine';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { updateUser } from '#src/Game/client/model/user';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { GameConfig } from '#src/GameConfig';
import { emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { JuniorSecretary } from './JuniorSecretary';
import { addSecretaryLayer, RegistJuniorSecretaryEvent, SecretaryType } from './JuniorSecretaryModel';

const { CASh, RECHARGE, CONFIG } = SecretaryType;

it('says what matters most, leaves after a while, and comes back for a new message', async () => {
  const lobby = await emptyLobby();
  const say = (type: SecretaryType, text: string) => {
    addSecretaryLayer(type, text, text);
    advance(0.2);
  };
  say(CONFIG, 'news');
  await settled();
  const assistant = shown(lobby, JuniorSecretary);
  const heard = () => assistant.isValid && assistant.Message.text.replace(/\n.*/, '');
  advance(0.9);
  const [x, bubble] = [assistant.panel.x, assistant.Bubble.x];
  expect([heard(), x, bubble]).toEqual(['news', -640, 0]);

  say(CASh, 'W1');
  say(RECHARGE, 'D1');
  expect(heard()).toBe('Order number: W1');
  advance(19);
  say(CASh, 'W2');
  advance(19);
  expect(heard()).toBe('Order number: W2');

  tap(assistant.Message.node);
  advance(0.5);
  say(CASh, 'W3');
  expect([heard(), assistant.panel.x, assistant.Bubble.x]).toEqual(['Order number: W3', x, bubble]);
  advance(21);
  expect(heard()).toBe(false);
  say(CONFIG, 'more');
  expect(shown(lobby, JuniorSecretary).Message.text).toBe('more');
});

it('leaves with the back button', async () => {
  const lobby = await emptyLobby();
  addSecretaryLayer(CONFIG, '', 'news');
  await settled();
  advance(1);
  const assistant = shown(lobby, JuniorSecretary);
  expect(pressKey('Escape')).toBe(true);
  advance(1);
  expect([assistant.isValid, pressKey('Escape')]).toEqual([false, false]);
});

it('reports only the orders of this player, and a refused withdrawal as refused', async () => {
  const lobby = await emptyLobby();
  updateUser({ uid: 5 });
  RegistJuniorSecretaryEvent();
  const push = (more: object) => {
    const order = { uid: 5, source: GameConfig.Channel, type: 2, order_id: 'W1', ...more };
    EventHelper.Instance.Net.emit(S2C.SECRETARY, order);
  };
  for (const other of [{ uid: 6 }, { source: 'another' }, { type: 7 }]) push(other);
  push({ status: 'withdraw_success' });
  await settled();
  const { Message } = shown(lobby, JuniorSecretary);
  advance(0.2);
  const paid = Message.text;
  push({ order_id: 'W2', status: 'withdraw_fail' });
  advance(0.2);
  expect([paid, Message.text].map((text) => text.split('\n'))).toEqual([
    ['Order number: W1', 'Your withdrawal was successful, please check your bank account.'],
    ['Order number: W2', 'Your bank has refused the withdrawal. The money is back in your wallet.'],
  ]);
});

it('comes once for messages that arrive together, and says what matters most', async () => {
  const { ui } = await emptyLobby();
  addSecretaryLayer(CONFIG, '', 'news');
  addSecretaryLayer(CASh, 'W1');
  addSecretaryLayer(RECHARGE, 'D1');
  await settled();
  advance(1);
  expect(ui.getAll(JuniorSecretary).map(({ Message }) => Message.text.replace(/\n.*/, ''))).toEqual([
    'Order number: W1',
  ]);
});
