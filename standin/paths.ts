import { deployment } from './deployment';

/** Where each part of the service answers; an empty path is switched off. */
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

function pathOf(address: string): string {
  return address && new URL(address, 'http://localhost').pathname;
}
