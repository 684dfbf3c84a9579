// The logo and the lamp, in the sizes that the lobby shows.
import { frame } from './frame.mjs';
import { group, picture } from './svg.mjs';

const [width, height] = [150, 41];
const logo = picture('brand/logo');

export const lobbyMarks = [
  frame('lobby/logo', [width, height], () => group({ scale: width / logo.width }, logo.body)),
  frame('lobby/lamp', [170, 170], () => picture('brand/lamp').body),
];
