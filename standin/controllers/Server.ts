import { paths, sitePage } from '../paths';
import type { Controller } from '../world';

export const Server: Controller = {
  channel_service: ({ origin, world }) => ({
    web_url: origin + paths.login,
    gate_url: origin.replace('http', 'ws') + paths.socket,
    gm_url: `${origin}${paths.console}/`,
    kefu_url: origin + paths.support,
    silent_update_url: world.update && `${origin}${paths.update}/${world.update}/`,
    app_version: 1000001,
    func_state: 1,
    guest_switch: 1,
    switch: { spread: 1 },
    spread_h5: sitePage(origin, 'share.html?spread_source=1'),
    store: { show: 0, force: 0, tips: '', url: '' },
  }),

  system_tips_withdraw: () => ({}),
};
