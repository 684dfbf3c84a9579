import { type Handler, type Node, script } from '#engine';
import { type At, group, picture, pressable } from '#kit';
import { LudoToken } from '#src/Game/Ludo/LudoToken';
import { pieces } from '#src/Game/Ludo/moves';
import { TIP } from './seats';

const OWN = 0;

/** All sixteen tokens, by seat. Only the player's own ones call `taps`, with their letter. */
export const tokens = (taps: (piece: string) => Handler): LudoToken[] =>
  [0, 1, 2, 3].flatMap((seat) =>
    pieces.map((piece) => {
      const made = token(`chess${seat}_${piece}`, 'blue', {}, seat === OWN ? taps(piece) : undefined);
      return Object.assign(made, { seat, piece });
    }),
  );

/** Only those with `taps` can be chosen. */
export function token(name: string, colour: string, at: At, taps?: Handler): LudoToken {
  const chess = picture(`ludo/token-${colour}`, { name: 'chess' });
  const mark: Node = picture('ludo/mark', { name: 'chess_down', y: -6, active: false }).node;
  if (taps) pressable(mark, taps, {});
  const arrow = picture('ludo/arrow', {
    name: 'chess_arrow',
    y: 40,
    scale: 0.5,
    anchorY: TIP,
    active: false,
  }).node;
  const node = group(name, at, mark, chess, arrow);
  return script(node, LudoToken, { chess, chess_down: mark, chess_arrow: arrow });
}
