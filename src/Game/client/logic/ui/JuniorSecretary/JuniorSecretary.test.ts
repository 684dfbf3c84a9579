import { expect, it } from 'vitest';
import { emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { JuniorSecretary } from './JuniorSecretary';
import { addSecretaryLayer, SecretaryType } from './JuniorSecretaryModel';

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

it('comes once for two messages that arrive together', async () => {
  const { ui } = await emptyLobby();
  addSecretaryLayer(CONFIG, '', 'news');
  addSecretaryLayer(CASh, 'W1');
  await settled();
  advance(1);
  expect(ui.getAll(JuniorSecretary).map(({ Message }) => Message.text.replace(/\n.*/, ''))).toEqual([
    'Order number: W1',
  ]);
});
