import type { Node, Part } from '#engine';
import { picture, row } from '#kit';
import type { CardCode } from '#src/Game/client/global/cards';
import { fastCard } from './window';

interface WonArea {
  readonly tone: string;
  readonly title: Part;
}

/** The cards of a round, and the areas that win with them. */
export function exampleOf(cards: readonly CardCode[], areas: readonly WonArea[]): Node {
  const faces = cards.map((code) => {
    const face = fastCard({ width: 84 });
    face.init(code, true);
    return face;
  });
  const won = areas.map(({ tone, title }) => picture(`fast/area-${tone}`, { width: 130, height: 62 }, title));
  return row({ gap: 22, height: 124 }, row({ gap: 6 }, ...faces), ...won);
}
