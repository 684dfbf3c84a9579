// Path data of the shapes that give the product its look. A box is [x, y, width, height].
import { short } from './svg.mjs';

const d = (strings, ...values) => String.raw({ raw: strings }, ...values.map(short));

/** A rectangle with concave corners: the inlay of panels, cards and betting areas. */
export function notched([x, y, w, h], r) {
  const [right, bottom] = [x + w, y + h];
  return (
    d`M${x + r} ${y}H${right - r}A${r} ${r} 0 0 0 ${right} ${y + r}V${bottom - r}` +
    d`A${r} ${r} 0 0 0 ${right - r} ${bottom}H${x + r}A${r} ${r} 0 0 0 ${x} ${bottom - r}V${y + r}` +
    d`A${r} ${r} 0 0 0 ${x + r} ${y}Z`
  );
}

/** The cusped arch: three foils on each side rise from the spring line, `rise` below the apex. */
export function arch([x, y, w, h], rise, r) {
  const middle = x + w / 2;
  const mirror = ([px, py]) => [2 * middle - px, py];
  const spring = [x, y + rise];
  const low = [x + w * 0.085, y + rise * 0.56];
  const high = [x + w * 0.25, y + rise * 0.25];
  const foil = ([px, py]) => d`A${w * 0.15} ${w * 0.15} 0 0 1 ${px} ${py}`;
  const [bottom, right] = [y + h, x + w];
  return [
    d`M${x} ${bottom - r}V${spring[1]}`,
    foil(low) + foil(high),
    d`C${x + w * 0.33} ${y + rise * 0.06} ${x + w * 0.44} ${y + rise * 0.12} ${middle} ${y}`,
    d`C${right - w * 0.44} ${y + rise * 0.12} ${right - w * 0.33} ${y + rise * 0.06} ${mirror(high)[0]} ${high[1]}`,
    foil(mirror(low)) + foil(mirror(spring)),
    d`V${bottom - r}Q${right} ${bottom} ${right - r} ${bottom}H${x + r}Q${x} ${bottom} ${x} ${bottom - r}Z`,
  ].join('');
}

/** The title plaque: a bar that runs out into a cusp on both sides. */
export function plaque([x, y, w, h]) {
  const [right, bottom, middle, cusp] = [x + w, y + h, y + h / 2, h * 0.5];
  return (
    d`M${x + cusp} ${y}H${right - cusp}` +
    d`C${right - cusp * 0.7} ${y + h * 0.2} ${right - cusp * 0.25} ${y + h * 0.3} ${right} ${middle}` +
    d`C${right - cusp * 0.25} ${bottom - h * 0.3} ${right - cusp * 0.7} ${bottom - h * 0.2} ${right - cusp} ${bottom}` +
    d`H${x + cusp}C${x + cusp * 0.7} ${bottom - h * 0.2} ${x + cusp * 0.25} ${bottom - h * 0.3} ${x} ${middle}` +
    d`C${x + cusp * 0.25} ${y + h * 0.3} ${x + cusp * 0.7} ${y + h * 0.2} ${x + cusp} ${y}Z`
  );
}

/** A table top: an oval that grows squarer with `power`. */
export function tableTop(cx, cy, rx, ry, power) {
  const points = Array.from({ length: 181 }, (_, index) => {
    const angle = (index / 180) * 2 * Math.PI;
    const along = (value) => Math.sign(value) * Math.abs(value) ** (2 / power);
    return d`${cx + rx * along(Math.cos(angle))} ${cy + ry * along(Math.sin(angle))}`;
  });
  return `M${points.join('L')}Z`;
}

/** A sparkle with four points. */
export const sparkle = (x, y, r) =>
  d`M${x} ${y - r}Q${x} ${y} ${x + r} ${y}Q${x} ${y} ${x} ${y + r}Q${x} ${y} ${x - r} ${y}Q${x} ${y} ${x} ${y - r}Z`;

/** A seal with `teeth` points between two radii. */
export function seal(cx, cy, outer, inner, teeth) {
  const points = Array.from({ length: teeth * 2 }, (_, index) => {
    const angle = (index * Math.PI) / teeth;
    const r = index % 2 ? inner : outer;
    return d`${cx + r * Math.sin(angle)} ${cy - r * Math.cos(angle)}`;
  });
  return `M${points.join('L')}Z`;
}
