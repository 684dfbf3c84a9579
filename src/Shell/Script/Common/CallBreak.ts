import {
  assets,
  Component,
  ease,
  type Node,
  type Point,
  type Prefab,
  type Seconds,
  tween,
  tweens,
} from '#engine';
import { CardFace } from '#src/Game/client/component/CardFace';
import { randomFloat, randomMinMax } from '#src/Game/fromework/global/TNumber';
import { type BreakCode, breakDeck, cardOf, chooseCard, winnerOf } from './breakRules';

interface Place {
  readonly deal: Point;
  /** The place of the first card in the hand, and the way from each card to the next. */
  readonly first: Point;
  readonly step: Point;
  readonly scale: number;
  readonly angle: number;
  readonly trick: Point;
  readonly arrow: Point & { readonly angle: number };
}
const level = { x: 20, y: 0 };
const upright = { x: 0, y: 20 };
/** The player's place first, then the others round the table. */
export const PLACES: readonly Place[] = [
  {
    deal: { x: 0, y: -260 },
    first: { x: -300, y: -260 },
    step: { x: 50, y: 0 },
    scale: 0.7,
    angle: 0,
    trick: { x: 0, y: -80 },
    arrow: { x: 0, y: -100, angle: 0 },
  },
  {
    deal: { x: -450, y: 73 },
    first: { x: -450, y: -40 },
    step: upright,
    scale: 0.5,
    angle: 90,
    trick: { x: -190, y: 0 },
    arrow: { x: -300, y: 73, angle: -90 },
  },
  {
    deal: { x: 0, y: 240 },
    first: { x: -120, y: 240 },
    step: level,
    scale: 0.5,
    angle: 0,
    trick: { x: 0, y: 80 },
    arrow: { x: 0, y: 100, angle: 180 },
  },
  {
    deal: { x: 450, y: 73 },
    first: { x: 450, y: -40 },
    step: upright,
    scale: 0.5,
    angle: 90,
    trick: { x: 190, y: 0 },
    arrow: { x: 300, y: 73, angle: 90 },
  },
];

/** A card on the table, and the code of what it shows. */
interface Held {
  readonly face: CardFace;
  code: BreakCode;
}

const PLAYER = 0;
const SMALL = 0.5;
const MOVE: Seconds = 0.1;
const RAISED = 20;
/** How long a complete trick stays on the table. */
const PAUSE: Seconds = 0.8;
const LONGEST_THOUGHT: Seconds = 5;

/** Call Break against three computer players. The highest card takes the trick; the player leads each one. */
export class CallBreak extends Component {
  /** How many hands the next game has. */
  static hands = 5;

  Prefab_Card!: Prefab;
  /** Where the deck is laid out. */
  CardNode!: Node;
  PlayerCards!: readonly Node[];
  PutCard!: Node;
  Arrow!: Node;

  private round = 1;
  private deck: Held[] = [];
  private playerCardList: Held[][] = [];
  private trick: Held[] = [];
  /** Whose turn it is. Nobody has it while a card is on its way or a trick is cleared away. */
  private curPutCardPlayer: number | undefined;

  override start(): void {
    this.createCard();
  }
  onExitClick(): void {
    assets.openScene('First');
  }

  // ---- dealing

  createCard(): void {
    this.deck = breakDeck.map((_, k) => {
      const node = this.Prefab_Card.instantiate();
      const face = node.get(CardFace);
      if (!face) throw new Error('the prefab of the cards has no face');
      this.CardNode.add(Object.assign(node, { x: -260, scale: SMALL }));
      face.open = false;
      tween(node)
        .to(MOVE, { x: 10 * k - 260 })
        .start();
      return { face, code: 0 };
    });
    this.scheduleOnce(this.sendCard, MOVE);
  }

  readonly sendCard = (): void => {
    const left = [...breakDeck];
    this.playerCardList = PLACES.map(() => []);
    for (const [k, card] of this.deck.reverse().entries()) {
      const seat = k % PLACES.length;
      const { deal, scale, angle } = PLACES[seat]!;
      show(card, left.splice(randomMinMax(0, left.length - 1), 1)[0] ?? 0, false);
      this.playerCardList[seat]?.push(card);
      this.PlayerCards[seat]?.add(card.face.node);
      tween(card.face.node)
        .to(0.05 * k, { ...deal, scaleX: scale, scaleY: scale }, ease.cubicIn)
        .to(MOVE, { angle })
        .start();
    }
    this.deck = [];
    this.scheduleOnce(this.spread, 3);
    this.scheduleOnce(this.sortCard, 4);
  };

  private readonly spread = (): void => {
    for (const [seat, hand] of this.playerCardList.entries()) {
      const { first, step } = PLACES[seat]!;
      for (const [j, { face }] of hand.entries()) {
        const { node } = face;
        const { scaleX } = node;
        const move = tween(node).to(0.5, { x: first.x + j * step.x, y: first.y + j * step.y });
        if (seat === PLAYER) {
          move
            .to(MOVE, { scaleX: 0 })
            .call(() => (face.open = true))
            .to(MOVE, { scaleX });
        }
        move.start();
      }
    }
  };

  readonly sortCard = (): void => {
    const hand = this.playerCardList[PLAYER] ?? [];
    const codes = hand.map(({ code }) => code).sort((a, b) => a - b);
    for (const [i, card] of hand.entries()) {
      const { node } = card.face;
      const { x } = node;
      tween(node)
        .to(MOVE, { x: 0 })
        .call(() => show(card, codes[i] ?? 0, true))
        .to(MOVE, { x })
        .start();
      node.on('touch-end', () => this.tap(card), this);
    }
    this.scheduleOnce(() => this.giveTurn(PLAYER), MOVE);
  };

  // ---- playing

  showArrow(seat: number): void {
    const { x, y, angle } = PLACES[seat]!.arrow;
    const { Arrow } = this;
    tweens.stopTarget(Arrow);
    Object.assign(Arrow, { x, y, angle, active: true });
    const way = angle % 180 === 0 ? { y: -10 } : { x: -10 };
    const back = angle % 180 === 0 ? { y: 10 } : { x: 10 };
    const bob = tween(Arrow).by(0.2, way).by(0.2, back).by(0.2, way).by(0.2, back).delay(0.2);
    tween(Arrow).repeat(Number.POSITIVE_INFINITY, bob).start();
  }

  /** The first tap lifts a card, the second one plays it. */
  private tap(card: Held): void {
    if (this.curPutCardPlayer !== PLAYER || !this.playerCardList[PLAYER]?.includes(card)) return;
    const { node } = card.face;
    if (node.y === PLACES[PLAYER]!.first.y) node.y += RAISED;
    else this.putCard(PLAYER, card);
  }

  private readonly think = (): void => {
    const seat = this.curPutCardPlayer ?? PLAYER;
    const hand = this.playerCardList[seat] ?? [];
    const code = chooseCard(
      hand.map((card) => card.code),
      this.trick.at(-1)?.code ?? 0,
    );
    const card = hand.find((held) => held.code === code);
    if (card) this.putCard(seat, card);
  };

  putCard(seat: number, card: Held): void {
    this.curPutCardPlayer = undefined;
    const hand = this.playerCardList[seat] ?? [];
    hand.splice(hand.indexOf(card), 1);
    card.face.open = true;
    this.PutCard.add(card.face.node);
    const there = () => {
      this.trick.push(card);
      this.finishingCard(seat);
      if (this.trick.length === PLACES.length) this.scheduleOnce(this.getCard, PAUSE);
      else this.giveTurn(seat + 1);
    };
    tween(card.face.node)
      .to(MOVE, { ...PLACES[seat]!.trick, scaleX: SMALL, scaleY: SMALL })
      .call(there)
      .start();
  }

  private giveTurn(seat: number): void {
    this.curPutCardPlayer = seat;
    this.showArrow(seat);
    if (seat !== PLAYER) this.scheduleOnce(this.think, randomFloat(0, LONGEST_THOUGHT));
  }

  /** Closes the gap that a played card has left in a hand. */
  finishingCard(seat: number): void {
    const hand = this.playerCardList[seat] ?? [];
    const { step, first } = PLACES[seat]!;
    const middle = seat % 2 ? { x: first.x, y: 100 } : { x: 0, y: first.y };
    for (const [i, { face }] of hand.entries()) {
      const place = i - hand.length / 2;
      const lift = face.node.y > first.y && seat === PLAYER ? RAISED : 0;
      tween(face.node)
        .to(MOVE, { x: middle.x + place * step.x, y: middle.y + place * step.y + lift })
        .start();
    }
  }

  /** Moves the trick to its winner. Card and seat have the same index, as the player always leads. */
  readonly getCard = (): void => {
    const winner = winnerOf(this.trick.map(({ code }) => code));
    const { deal } = PLACES[winner]!;
    for (const { face } of this.trick) tween(face.node).to(MOVE, deal).start();
    this.scheduleOnce(() => {
      this.trick = [];
      this.PutCard.destroyChildren();
      if (this.playerCardList[PLAYER]?.length) this.giveTurn(PLAYER);
      else this.reset();
    }, MOVE);
  };

  reset(): void {
    for (const place of [this.CardNode, ...this.PlayerCards]) place.destroyChildren();
    this.Arrow.active = false;
    if (this.round === CallBreak.hands) {
      assets.openScene('First');
      return;
    }
    this.round++;
    this.createCard();
  }
}

function show(card: Held, code: BreakCode, open: boolean): void {
  card.code = code;
  card.face.init(cardOf(code), open);
}
