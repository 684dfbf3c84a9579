import { beforeEach, expect, it, test } from 'vitest';
import prefab from '#assets/resources/prefab/component/Group.prefab';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { emptyLobby } from '#src/headless/emptyLobby';
import { advance, tap } from '#src/headless/testing';
import { GameEvent } from '../global/enum/game/Event';
import { GroupType } from '../global/enum/game/Game';
import type { Group } from './Group';

const { Invalid, PureSequence, Sequence, Set: SetOfCards } = GroupType;

let bar: Group;
beforeEach(async () => {
  const { ui } = await emptyLobby();
  bar = prefab();
  ui.add(bar.node);
});

const looks = ['card/group-0', 'card/group-1', 'card/group-2', 'card/group-3'];
test.each<[string, GroupType, number, boolean, number]>([
  ['', Invalid, 0, false, 2],
  ['Invalid(12)', Invalid, 12, true, 0],
  ['Pure Sequence', PureSequence, 0, true, 2],
  ['Sequence', Sequence, 0, true, 2],
  ['Sequence(18)', Sequence, 18, false, 1],
  ['Set', SetOfCards, 0, true, 3],
  ['Set(21)', SetOfCards, 21, true, 1],
])('shows "%s" for a group of type %i with a score of %i', (title, type, score, hasPureSequence, look) => {
  bar.init(type, score, hasPureSequence);
  expect([bar.GroupScore.text, looks.indexOf(bar.GroupBack.path)]).toEqual([title, look]);
  bar.initNoDetail(type, score, hasPureSequence);
  expect([bar.GroupScore.text, looks.indexOf(bar.GroupBack.path)]).toEqual([title.split('(')[0], look]);
  expect([bar.LeftBtn.active, bar.RightBtn.active]).toEqual([false, false]);
});

it('has buttons to move the group, but not beyond the ends of the hand, and to add cards to it', () => {
  const heard: unknown[] = [];
  const { GAME_GROUP_LEFT, GAME_GROUP_RIGHT, GAME_GROUP_ADD_HERE } = GameEvent;
  for (const event of [GAME_GROUP_LEFT, GAME_GROUP_RIGHT, GAME_GROUP_ADD_HERE]) {
    EventHelper.Instance.Global.bind(event, ({ detail }) => heard.push([event, detail === bar]));
  }
  const canMove = (position: number) => {
    bar.init(Invalid, 5, false, position);
    return [bar.LeftBtn.active, bar.RightBtn.active];
  };
  expect([-1, 1, 0].map(canMove)).toEqual([
    [false, true],
    [true, false],
    [true, true],
  ]);
  bar.setAddButton(true);
  advance(0.1);
  for (const button of [bar.LeftBtn, bar.RightBtn, bar.AddButton]) tap(button);
  expect(heard).toEqual([
    [GAME_GROUP_LEFT, true],
    [GAME_GROUP_RIGHT, true],
    [GAME_GROUP_ADD_HERE, true],
  ]);
});
