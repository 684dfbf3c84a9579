import { app, audio, Component } from '#engine';
import { single } from '#src/Game/fromework/global/single';
import { EventHelper } from './global/event/EventHelper';
import { AudioHelper } from './helper/AudioHelper';
import { ConfigHelper } from './helper/ConfigHelper';
import { UIHelper } from './helper/UIHelper';
import { NetHelper } from './net/NetHelper';

export const GroundState = { MAIN: 0, SHOW: 1, HIDE: 2, MAX: 3 } as const;
export type GroundState = (typeof GroundState)[keyof typeof GroundState];

/** Whether the player sees the app. */
export class Global {
  private state: GroundState = GroundState.MAIN;

  static get Instance(): Global {
    return single(Global);
  }

  get GroundState(): GroundState {
    return this.state;
  }
  init(): void {
    this.onShow();
  }
  onShow(): void {
    this.state = GroundState.SHOW;
  }
  onHide(): void {
    this.state = GroundState.HIDE;
  }
}

/** Stands in the start scene and starts what every screen relies on. */
export class Fromework extends Component {
  override onLoad(): void {
    app.add('shown', this.onAppShown, this);
    app.add('hidden', this.onAppHidden, this);
    EventHelper.Instance.start();
    AudioHelper.Instance.init();
    ConfigHelper.Instance.init();
    UIHelper.Instance.init();
    // the first use creates it; only then does it hear what requests and the socket report
    void NetHelper.Instance;
    Global.Instance.init();
  }

  private onAppShown(): void {
    audio.stopAll();
    Global.Instance.onShow();
  }
  private onAppHidden(): void {
    Global.Instance.onHide();
  }
}
