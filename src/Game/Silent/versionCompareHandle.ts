/** Returns less than 0 if the second version is newer, even if it only has more parts. */
export function versionCompareHandle(versionA: string, versionB: string): number {
  const a = versionA.split('.');
  const b = versionB.split('.');
  for (const [i, part] of a.entries()) {
    const difference = toWhole(part) - toWhole(b[i]);
    if (difference !== 0) return difference;
  }
  return b.length > a.length ? -1 : 0;
}

const toWhole = (part = ''): number => Number.parseInt(part, 10) || 0;
