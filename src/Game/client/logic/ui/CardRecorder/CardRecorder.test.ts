import { beforeEach, expect, it } from 'vitest';
import { Label, Toggle } from '#engine';
import { Card } from '#src/Game/client/component/Card';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { rummyTable, type TableOptions } from '#src/screens/rummyTable';
import { CardRecorder } from './CardRecorder';
import { CardRecorderItem } from './CardRecorderItem';

let lobby: EmptyLobby;
beforeEach(async () => {
  lobby = await emptyLobby();
});

async function open(options: TableOptions, record: unknown): Promise<CardRecorder> {
  const model = rummyTable(options);
  model.recordData.refresh(record);
  PopHelper.Instance.showCardRecorder(model);
  await settled();
  advance(0.3);
  return shown(lobby, CardRecorder);
}
const cards = () =>
  lobby.top.getAll(CardRecorderItem).map(({ node, PickedNode }) => {
    const card = node.getBelow(Card);
    return `${card?.open && card.idx16}${PickedNode.active ? ' picked' : ''}`;
  });

it('shows player by player what was thrown, and what the next one took', async () => {
  const seats = { 2: { name: 'Priya Chakraborty' }, 3: {} };
  const recorder = await open(
    { room: { order: [2, 3, 1] }, seats },
    { 0: { 24: 0 }, 2: { 5: 0, 20: 1 }, 3: { 39: 0 } },
  );
  const tabs = recorder.ToggleContainer.children;
  expect(tabs.map((tab) => tab.names().get('Name')?.get(Label)?.text)).toEqual([
    'Priya Chakra...',
    'P3',
    'P1',
  ]);
  expect(tabs.map((tab) => tab.names().get('DSeat')?.active)).toEqual([false, false, true]);
  expect(tabs.map((tab) => tab.get(Toggle)?.checked)).toEqual([true, false, false]);
  expect(recorder.FirstCardParent.getBelow(Card)?.idx16).toBe(24);
  expect(cards()).toEqual(['5', '20 picked']);

  tap(tabs[1]!);
  await settled();
  expect(cards()).toEqual(['39']);
  tap(tabs[2]!);
  expect(cards()).toEqual([]);

  const { x } = recorder.Panel;
  recorder.close();
  advance(0.1);
  expect(recorder.Panel.x).toBeGreaterThan(x);
  advance(0.2);
  expect(recorder.node.isValid).toBe(false);
});

it('hides the place of the first card when there is none', async () => {
  const recorder = await open({ room: { order: [1, 9] } }, {});
  expect([recorder.FirstCardParent.running, recorder.ToggleContainer.children.length, cards()]).toEqual([
    false,
    2,
    [],
  ]);
});
