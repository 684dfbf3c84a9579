import { deployment } from './deployment';

/** Where each part of the service answers. An empty path switches a part off: the client lies at the root. */
export const paths = {
  config: pathOf(deployment.configService),
  store: pathOf(deployment.assetStore),
  website: pathOf(deployment.website),
  kyc: pathOf(deployment.kycService),
  login: '/login',
  socket: '/socket',
  console: '/console',
  support: '/support',
  payment: '/pay',
  pictures: '/pictures',
  fonts: '/fonts',
  data: '/data',
  update: '/update',
  commands: '/standin',
} as const;

/** A page of the operator's site, which may have an origin of its own. */
export const sitePage = (origin: string, page: string): string =>
  new URL(`${deployment.website}/${page}`, origin).href;

function pathOf(address: string): string {
  return new URL(address, 'http://localhost').pathname.replace(/\/$/, '');
}
