/** The bands into which the multiples of flights fall, with their colours. The last one has no end. */
export const BANDS = [
  { from: 0, color: 0x1791f0, caption: '1-2X' },
  { from: 2, color: 0xe41cf6, caption: '2-5X' },
  { from: 5, color: 0xfd7f0f, caption: '5-10X' },
  { from: 10, color: 0xf81c17, caption: '10-50X' },
  { from: 50, color: 0xfff60a },
] as const;

export const bandOf = (multiple: number): number =>
  Math.max(
    0,
    BANDS.findLastIndex(({ from }) => multiple >= from),
  );
export const colorOf = (multiple: number): number => (BANDS[bandOf(multiple)] ?? BANDS[0]).color;
