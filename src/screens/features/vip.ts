import { find } from '#engine';
import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import * as NewVipModel from '#src/Game/client/logic/ui/NewVip/NewVipModel';
import { UserModel } from '#src/Game/client/model/UserModel';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { page, panel, type Screen, type Screens } from '../ways';

const entrant = { name: 'Priya Chakraborty', vip_level_val: 8 };
const level = panel(UIPath.VipUpgrade, 'init', { level: 8 });

const experienced = (path: UIPath): Screen => ({
  account: 'experienced',
  open() {
    UserModel.Instance.sendGetVIPInfo();
    panel(path).open();
  },
});

export default {
  vip: { ...page(BundleConfig.NewVip, UIPath.NewVip), account: 'vip' },
  'vip-upgrade': { open: () => NewVipModel.getVipConfig(level.open) },
  'vip-banner': {
    open: () =>
      NewVipModel.addVipBroadcast(find('Canvas/TopLayer'), 0, undefined, () =>
        EventHelper.Instance.Net.emit(S2C.GAME.VIP_ENTER_ROOM_GROUP, entrant),
      ),
    until: entrant.name,
  },
  'vip-levels': experienced(UIPath.VIPDetail),
  'vip-store': experienced(UIPath.VIPShop),
} satisfies Screens;
