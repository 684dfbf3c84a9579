import { Label, ports } from '#engine';

const DOTS = '...';
const letters = new Intl.Segmenter();

/** A player's name in a narrow place: if it is too long, it ends in dots instead of getting smaller. */
export class NameText extends Label {
  protected override read(name: string): string {
    const { family, weight, size, letterSpacing, node } = this;
    const fits = (text: string) =>
      ports().text.width(text, { family, weight, size, letterSpacing }) <= node.width;
    if (!node.width || fits(name)) return name;
    const whole = name.endsWith(DOTS) ? name.slice(0, -DOTS.length) : name;
    const ends = Array.from(letters.segment(whole), ({ index }) => index);
    const end = ends.findLast((place) => fits(whole.slice(0, place) + DOTS));
    return whole.slice(0, end).trimEnd() + DOTS;
  }
}
