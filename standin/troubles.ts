import * as v from 'valibot';
import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import type { Clock } from './clock';
import type { Fields } from './wire';

/** A fault in the answers to a request. The request is carried out all the same, unless it is refused. */
export const Trouble = v.object({
  /** For example "Lobby.join", "gift" or "kyc/v1/authorize"; "*" is every request. */
  request: v.string(),
  kind: v.picklist(['late', 'lost', 'cut', 'error', 'empty', 'refused']),
  /** How late, in milliseconds. */
  delay: v.optional(v.number(), 0),
  /** The error code of a refusal. */
  code: v.optional(v.number(), ErrorCode.SERVER_BUSY),
  /** How many answers it concerns. */
  times: v.optional(v.number(), Number.POSITIVE_INFINITY),
});
export type Trouble = v.InferInput<typeof Trouble>;
type Order = v.InferOutput<typeof Trouble>;

/** A request that has been read but not yet handled. */
export interface Request<Answer> {
  readonly name: string;
  readonly data: Fields;
  /** Handles the request, or refuses it if a code is given. */
  answer(refusal?: number): Answer;
}

/** The way back to whoever asked. */
export interface Line<Answer> {
  send(answer: Answer): void;
  sendEmpty(): void;
  fail(): void;
  cut(): void;
}

export class Troubles {
  private orders: Order[] = [];

  constructor(private readonly clock: Clock) {}

  order(trouble: Trouble) {
    this.orders.push(v.parse(Trouble, trouble));
  }

  clear() {
    this.orders = [];
  }

  /** Handles a request and sends its answer, or what has been ordered in the answer's place. */
  async exchange<Answer>(request: Request<Answer | Promise<Answer>>, line: Line<Answer>) {
    const order = this.take(request.name);
    const answer = await request.answer(order?.kind === 'refused' ? order.code : undefined);
    if (!order) return line.send(answer);
    const ways: Record<Order['kind'], () => void> = {
      late: () => this.clock.after(order.delay, () => line.send(answer)),
      lost: () => {},
      cut: () => line.cut(),
      error: () => line.fail(),
      empty: () => line.sendEmpty(),
      refused: () => line.send(answer),
    };
    ways[order.kind]();
  }

  private take(name: string): Order | undefined {
    const order = this.orders.find(({ request }) => request === name || request === '*');
    if (!order) return undefined;
    order.times -= 1;
    if (order.times <= 0) this.orders = this.orders.filter((other) => other !== order);
    return order;
  }
}
