import rummyRules from '../../art/texts/rummyRules.mjs';
import { lookUp } from '../world';
import { page, type Site } from './site';

const titles: Readonly<Record<string, string>> = {
  '/policy/policy.html': 'Privacy policy',
  '/policy/tous.html': 'Contact us',
  '/policy/terms.html': 'Terms and conditions',
  '/policy/refund.html': 'Refund policy',
  '/about.html': 'About us',
  '/ifsc.html': 'IFSC codes',
  '/share.html': 'Play with a friend',
};

/** The rules come in pairs of a title and a text. */
const rules = Object.entries(rummyRules).map(([id, { en }]) =>
  id.includes('TITLE') ? `<h2>${en}</h2>` : `<p>${en}</p>`,
);

/** The operator's web site: the rules of rummy, and pages that say where one is. */
export const pages: Site = ({ path }) => {
  if (path === '/rules.html') return page('Rummy in a minute', rules.join('\n'));
  const title = lookUp(titles, path);
  return title ? page(title, '<p>This page stands in for the real one.</p>') : undefined;
};
