import { lookUp } from '../world';
import { page, type Site } from './site';

const titles: Readonly<Record<string, string>> = {
  '/policy/policy.html': 'Privacy policy',
  '/policy/tous.html': 'Contact us',
  '/policy/terms.html': 'Terms and conditions',
  '/policy/refund.html': 'Refund policy',
  '/about.html': 'About us',
  '/rules.html': 'How rummy is played',
  '/ifsc.html': 'IFSC codes',
  '/share.html': 'Play with a friend',
};

/** The operator's web site: pages that say where one is. */
export const pages: Site = ({ path }) => {
  const title = lookUp(titles, path);
  return title ? page(title, '<p>This page stands in for the real one.</p>') : undefined;
};
