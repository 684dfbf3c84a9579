import { finished } from '../draw/finished.mjs';

const card = { margin: 10 };

export default {
  bundle: 'turnTable',
  drawn: true,
  frames: [finished('wheel', { top: { margin: 8 }, offer1: card, offer10: card }), finished('prizes')],
};
