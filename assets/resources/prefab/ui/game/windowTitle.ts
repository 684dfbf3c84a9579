import { color, row, type Text, text, titleBar } from '#kit';

/** The title of a rummy window, and which game and deal it is about; `Title` has both in one line. */
export function windowTitle(title: Text, y: number) {
  const small = { size: 20, maxWidth: 340 } as const;
  const PlayName = text('label', '', { ...small, color: color.soft });
  const Facts = text('label', '', { ...small, weight: 500, color: color.mute });
  const Title = text('label', '', { active: false });
  return {
    bar: titleBar(title),
    about: row({ y, gap: 10, height: 30 }, PlayName, Facts, Title),
    labels: { PlayName, Facts, Title },
  };
}
