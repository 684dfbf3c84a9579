import rummyRules from '../../art/texts/rummyRules.mjs';
import { text } from '../wire';
import { lookUp } from '../world';
import { page, type Site } from './site';

const titles: Readonly<Record<string, string>> = {
  '/policy/policy.html': 'Privacy policy',
  '/policy/tous.html': 'Contact us',
  '/policy/terms.html': 'Terms and conditions',
  '/policy/refund.html': 'Refund policy',
  '/about.html': 'About us',
  '/ifsc.html': 'IFSC codes',
};

/** The rules come in pairs of a title and a text. */
const rules = Object.entries(rummyRules).map(([id, { en }]) =>
  id.includes('TITLE') ? `<h2>${en}</h2>` : `<p>${en}</p>`,
);

/** The operator's web site: invitations, the rules of rummy, and placeholders for the other pages. */
export const pages: Site = ({ path, query }) => {
  if (path === '/share.html') return share(text(query.spread_encrypt));
  if (path === '/rules.html') return page('Rummy in a minute', rules.join('\n'));
  const title = lookUp(titles, path);
  return title ? page(title, '<p>This page stands in for the real one.</p>') : undefined;
};

/** Leads to the client, whose simulated phone treats the invitation as copied text. */
const share = (invitation: string) =>
  page(
    'Play with a friend',
    `<p>A friend invites you to Morvelle.</p>
<p><a href="/?spread_encrypt=${encodeURIComponent(invitation)}"><button>Play</button></a></p>
<p>Whoever has played on this browser before stays who they are: a private window makes a new player.</p>`,
  );
