import { type Handler, type Node, script } from '#engine';
import { group, picture, pressable } from '#kit';
import { LudoToken } from '#src/Game/Ludo/LudoToken';
import { pieces } from '#src/Game/Ludo/moves';
import { TIP } from './seats';

const OWN = 0;

/** All sixteen, by seat. `taps` is called by the player's own ones, with their letter. */
export const tokens = (taps: (piece: string) => Handler): LudoToken[] =>
  [0, 1, 2, 3].flatMap((seat) =>
    pieces.map((piece) => {
      const chess = picture('ludo/token-blue', { name: 'chess' });
      const mark: Node = picture('ludo/mark', { name: 'chess_down', y: -6, active: false }).node;
      if (seat === OWN) pressable(mark, taps(piece), {});
      const arrow = picture('ludo/arrow', {
        name: 'chess_arrow',
        y: 40,
        scale: 0.5,
        anchorY: TIP,
        active: false,
      }).node;
      const node = group(`chess${seat}_${piece}`, {}, mark, chess, arrow);
      return script(node, LudoToken, { chess, chess_down: mark, chess_arrow: arrow, seat, piece });
    }),
  );
