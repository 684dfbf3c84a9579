import { single } from '#src/Game/fromework/global/single';
import { EventHelper, tell } from '../../fromework/global/event/EventHelper';
import type { BusEvent } from '../../fromework/global/event/EventWorker';
import { GlobalValue } from '../../Script/global/GlobalValue';
import { ServerEvent } from '../global/enum/game/Event';
import { S2C } from '../global/enum/net/S2C';
import { Common } from './CommonModel';
import { setArriagn } from './setArriagn';

/** The configuration service's answer, and the state of the background update. */
export class UpdateModel {
  static get Instance(): UpdateModel {
    return single(UpdateModel);
  }

  /** The version of the files in use. */
  updateVersion = '1.0.0';
  /** How many bytes the update has to load. */
  hotUpdateSize = 0;
  /** The player has put an update off. */
  isJumpHotUpdate = false;
  private config: Common.ServerConfig | undefined;
  private notice: Common.HotUpdateNotoceData | undefined;

  get serverConfig(): Common.ServerConfig | undefined {
    return this.config;
  }
  get hotUpdateNotice(): Common.HotUpdateNotoceData | undefined {
    return this.notice;
  }

  Init(): void {
    const { Net } = EventHelper.Instance;
    Net.bind(S2C.SERVER.CONFIG, this._onServerConfig, this);
    Net.bind(S2C.SERVER.HOT_UPDATE, this._onHotUpdate, this);
  }

  clear(): void {
    this.updateVersion = '';
    this.hotUpdateSize = 0;
    this.isJumpHotUpdate = false;
    this.config = undefined;
    this.notice = undefined;
  }

  private _onServerConfig({ detail }: BusEvent): void {
    const config = new Common.ServerConfig(detail);
    this.config = config;
    const settings = GlobalValue.getInstance();
    settings.HttpServerUrl = config.web_url ?? '';
    settings.WebSocketUrl = config.gate_url ?? '';
    settings.WalletUrl = config.gm_url ?? '';
    settings.ServiceUrl = config.kefu_url ?? '';
    settings.isShowReferAndEarn = Number(config.switch?.spread) === 1 && Number(config.spread_h5) !== 0;
    settings.shareChannel = channelOf(config.spread_h5);
    setArriagn(config.func_state ?? 1);
    tell(ServerEvent.SERVER_CONFIG);
  }

  private _onHotUpdate({ detail }: BusEvent): void {
    this.notice = new Common.HotUpdateNotoceData(detail);
    tell(ServerEvent.HOT_UPDATE_NOTICE);
  }
}

/** The share page's address ends with the channel. */
function channelOf(sharePage: string | number | undefined): string | number {
  if (typeof sharePage !== 'string') return sharePage ?? 0;
  return /spread_source=(.*)/s.exec(sharePage)?.[1] ?? 0;
}
