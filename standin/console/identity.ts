import type { Player } from '../players';
import { text } from '../wire';
import { type Controller, Refusal, type World } from '../world';
import type { States } from './states';

const VERIFIED = 1;
const IN_REVIEW = 1006;
const REJECTED = 1008;
const NO_PAPERS = 1005;
const NO_NAME = 1003;
const NO_CARD = 1009;

/** How long the check of the papers takes, in milliseconds. */
const REVIEW = 60_000;
/** The `identityKnown` of a player whose papers were refused. */
const NEVER = Number.POSITIVE_INFINITY;

export const identity: Controller = {
  kycRes: ({ player, world }) => ({ code: papersOf(player, world) }),

  kyc({ data, player, world }) {
    if (!text(data.name)) throw new Refusal(NO_NAME);
    if (!text(data.card_num)) throw new Refusal(NO_CARD);
    player.identityKnown = world.clock.now() + REVIEW;
    return { code: 1 };
  },

  apply({ data, player }) {
    player.name = text(data.name) || player.name;
    player.headUrl = text(data.head_pic) || player.headUrl;
    return { code: 1, data: { header_url: player.headUrl } };
  },
};

function papersOf({ identityKnown }: Player, { clock }: World): number {
  if (identityKnown === undefined) return NO_PAPERS;
  if (identityKnown === NEVER) return REJECTED;
  return clock.now() < identityKnown ? IN_REVIEW : VERIFIED;
}

/** Refuses a withdrawal if the papers are in review or were refused. Without papers it is allowed. */
export function checkPapers(player: Player, world: World): void {
  const refusal = withdrawalRefusals[papersOf(player, world)];
  if (refusal) throw new Refusal(refusal);
}
const withdrawalRefusals: Readonly<Record<number, number>> = { [REJECTED]: 1006, [IN_REVIEW]: 1004 };

export const identityStates: States = {
  'contacts known'(player, world) {
    player.phone ||= '9876543210';
    player.email ||= 'aarav@example.com';
    world.push('User', 'check_exist', { pn: player.phone, e: player.email }, player);
  },
  'papers in review': (player, { clock }) => (player.identityKnown = clock.now() + REVIEW),
  'papers accepted': (player, { clock }) => (player.identityKnown = clock.now()),
  'papers refused': (player) => (player.identityKnown = NEVER),
};
