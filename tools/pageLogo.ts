import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

const LOGO = 'art/svg/brand/logo.svg';

/** Draws the logo into the page itself, where it shows before anything else has come. */
export const pageLogo = (): Plugin => ({
  name: 'page-logo',
  transformIndexHtml: (html) =>
    html.replace('<!-- logo -->', readFileSync(LOGO, 'utf8').replace('<svg', '<svg class="logo"')),
});
