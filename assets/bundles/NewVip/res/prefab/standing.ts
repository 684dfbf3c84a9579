import { group, head, headFrame, picture, progressBar, text } from '#kit';
import { sparkles } from '../../../../resources/prefab/active/sparkles';

const HEAD = { x: -520, y: 218, width: 90, height: 90 };
const LEFT = -450;
const RIGHT = 154;

/** The player and the way to the next level, on velvet. */
export function headPart() {
  const Head = head(90, HEAD);
  const HeadBorder = headFrame(80, HEAD).node;
  const PlayerName = text('row', '', { x: LEFT, y: 247, width: 400, lines: 1, align: 'left', weight: 700 });
  const Points = text('label', '', { x: RIGHT, y: 244, maxWidth: 190, align: 'right', weight: 700 });
  const Progress = progressBar(0, { x: (LEFT + RIGHT) / 2, y: 215, width: RIGHT - LEFT });
  const below = { x: LEFT, y: 181, width: RIGHT - LEFT, lines: 1, align: 'left', size: 20 } as const;
  const Missing = text('label', '', { ...below, color: 0xdcd0ff });
  const node = group(
    'Standing',
    {},
    picture('vip/velvet', { y: 177, width: 1180, height: 262 }),
    sparkles(
      [-545, 274, 12],
      [-318, 284, 9],
      [-184, 263, 14],
      [102, 264, 12],
      [-560, 142, 10],
      [-236, 144, 11],
    ),
    sparkles([60, 146, 10], [360, 146, 11], [166, 133, 9], [578, 128, 11]),
    Head,
    HeadBorder,
    PlayerName,
    Points,
    Progress,
    Missing,
  );
  return { node, parts: { Head, HeadBorder, PlayerName, Points, Progress, Missing } };
}
