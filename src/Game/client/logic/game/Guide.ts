import { Component, type Node, type Prefab } from '#engine';
import { Card } from '#src/Game/client/component/Card';
import { Group } from '#src/Game/client/component/Group';
import { placeGroups } from '#src/Game/client/component/groupPlaces';
import type { CardCode } from '#src/Game/client/global/cards';
import { GROUP_ZINDEX } from '#src/Game/client/global/enum/game/Const';
import { deepCopy } from '#src/Game/fromework/global/TArray';

type Hand = readonly (readonly CardCode[])[];

/** Queens are wild. */
const WILD: CardCode = 12;
const THIRTEEN = 13;
const BAR_Y = -205;
const CARD_Y = -127;

/** Lays hands out on a table for practice, in the same size on every screen. */
export class Guide extends Component {
  Prefab_Group!: Prefab;
  Prefab_Card!: Prefab;
  Table!: Node;
  Dealer!: Node;
  OpenDeck!: Node;
  FinishDeck!: Node;
  CloseDeck!: Node;
  SelfHead!: Node;
  OtherHead!: Node;
  FinishBtn!: Node;
  GroupBtn!: Node;
  DiscardBtn!: Node;

  readonly roomId = 11;
  private hand: Hand = [];
  private groups: Node[] = [];
  /** The cards of each group. */
  private cards: Node[][] = [];

  creatHand(hand: Hand): void {
    this.hand = deepCopy(hand);
    this.resetGroups(this.hand);
    this.resetCards(this.hand);
  }

  resetGroups(hand: Hand): void {
    for (const group of this.groups) group.destroy();
    const { groups, width: all } = placeGroups(hand, WILD, THIRTEEN);
    this.groups = groups.map(({ type, score, x, width }) => {
      const bar = this.Prefab_Group.instantiate();
      Object.assign(bar, { x: x - all / 2, y: BAR_Y, width });
      this.Table.add(bar, GROUP_ZINDEX);
      bar.get(Group)?.init(type, score, false);
      return bar;
    });
  }

  resetCards(hand: Hand): void {
    for (const card of this.cards.flat()) card.destroy();
    const { groups, width: all } = placeGroups(hand, WILD, THIRTEEN);
    this.cards = groups.map(({ cards }) =>
      cards.map(({ card, x }) => {
        const node = this.Prefab_Card.instantiate();
        Object.assign(node, { x: x - all / 2, y: CARD_Y });
        this.Table.add(node);
        node.get(Card)?.init(card, true, WILD);
        return node;
      }),
    );
  }
}
