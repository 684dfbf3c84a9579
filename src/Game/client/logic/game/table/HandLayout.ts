import type { Component, Node, Point, Seconds } from '#engine';
import type { Card } from '#src/Game/client/component/Card';
import type { HandPlaces } from '#src/Game/client/component/groupPlaces';
import type { CardCode } from '#src/Game/client/global/cards';
import { GROUP_ZINDEX } from '#src/Game/client/global/enum/game/Const';
import { Glides } from './Glides';
import { withoutEmpty } from './handEdits';

type Groups = readonly (readonly CardCode[])[];

/** The measures by which a table lays hands out. */
export interface HandFigures {
  /** The width of a card's part that the next card leaves visible. */
  readonly step: number;
  readonly cardWidth: number;
  /** How far a dragged card lies over the next group before it belongs there. */
  readonly reach: number;
  readonly cardY: number;
  readonly barY: number;
}

/** What cards lie on. */
export interface CardTable {
  readonly Table: Node;
  createCard(code: CardCode, open: boolean): Card;
}

/**
 * A player's cards: in groups from left to right, each over a bar that says what it is worth. Every change makes new
 * groups and lays them out; cards and bars that stay glide to their new places.
 */
export abstract class HandLayout<Bar extends Component = Component> {
  /** The codes of the cards in their groups, for rules and requests. */
  _handFromClient: CardCode[][] = [];
  /** The widgets of the same cards, in the same places. */
  _cards: Card[][] = [];
  _groups: Bar[] = [];
  readonly glides = new Glides();

  protected abstract readonly table: CardTable;
  abstract get figures(): HandFigures;
  protected abstract place(groups: Groups): HandPlaces;
  protected abstract makeBar(): Bar;
  /** Says on the bars and elsewhere what the hand is worth. */
  protected abstract showWorth(places: HandPlaces): void;

  /** `from`: where cards that are new come from. */
  creatHand(groups: Groups, from?: Point): void {
    this._handFromClient = groups.map((group) => [...group]);
    this.redraw(from);
  }

  clear(): void {
    for (const part of [...this._groups, ...this._cards.flat()]) part.node.destroy();
    this._handFromClient = [];
    this._cards = [];
    this._groups = [];
  }

  /** Takes the cards in the order that the player has given them. */
  rearrange(cards: readonly (readonly Card[])[]): void {
    this._cards = withoutEmpty(cards);
    this._cards2hand();
    this.redraw();
  }

  redraw(from?: Point): void {
    this.resetGroups(this._handFromClient);
    this.resetCards(this._handFromClient, from);
  }

  resetGroups(groups: Groups, duration?: Seconds): void {
    const places = this.place(groups);
    for (const bar of this._groups.splice(places.groups.length)) bar.node.destroy();
    for (const [i, { x, width }] of places.groups.entries()) {
      const known = this._groups[i];
      const bar = known ?? this.makeBar();
      const put = () => Object.assign(bar.node, { x: x - places.width / 2, y: this.figures.barY, width });
      if (known) this.glides.run(bar.node, put, duration);
      else {
        this.table.Table.add(bar.node, GROUP_ZINDEX);
        put();
      }
      bar.node.unseen = false;
      this._groups[i] = bar;
    }
    this.showWorth(places);
  }

  resetCards(groups: Groups, from?: Point, duration?: Seconds): void {
    const idle = this._cards.flat();
    const places = this._getCardsPosition(groups);
    this._cards = groups.map((codes, g) =>
      codes.map((code, i) => {
        const place = places[g]?.[i] ?? { x: 0, y: this.figures.cardY };
        const known = takeOut(idle, code);
        const card = known ?? this.table.createCard(code, true);
        if (!known && from) card.pos = from;
        const put = () => {
          if (card.Clicked) card.onClick();
          card.pos = place;
        };
        if (known || from) this.glides.run(card.node, put, duration);
        else put();
        return card;
      }),
    );
    for (const card of idle) if (card.isValid) card.node.destroy();
  }

  _getCardsPosition(groups: Groups): Point[][] {
    const { groups: placed, width } = this.place(groups);
    return placed.map(({ cards }) => cards.map(({ x }) => ({ x: x - width / 2, y: this.figures.cardY })));
  }

  /** Takes a card out of the hand. The others stay where they are. */
  _removeCard(card: Card): void {
    this._cards = this._cards.map((group) => group.filter((other) => other !== card));
    for (const [i, { node }] of this._groups.entries()) node.unseen = this._cards[i]?.length === 0;
    this._cards2hand();
  }

  _cards2hand(): void {
    this._handFromClient = withoutEmpty(this._cards).map((group) => group.map((card) => card.idx16));
  }
}

/** Takes the first card with this code out of the list. */
function takeOut(cards: Card[], code: CardCode): Card | undefined {
  const at = cards.findIndex((card) => card.idx16 === code);
  return at < 0 ? undefined : cards.splice(at, 1)[0];
}
