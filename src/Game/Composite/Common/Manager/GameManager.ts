import { app, Component } from '#engine';
import type { BettingGame } from '../Utils/BettingGame';
import type { PlayMethod } from '../Utils/CompositeConst';
import type { CompositeModel } from '../Utils/CompositeModel';
import type { BettingProxy } from '../Utils/CompositeProxy';

/** Says which game runs in a betting scene, and keeps its line open for as long as the scene exists. */
export class GameManager extends Component {
  game!: BettingGame;

  get GameMethod(): PlayMethod {
    return this.game.method;
  }
  get Proxy(): BettingProxy {
    return this.game.proxy.Instance;
  }
  get Model(): CompositeModel<unknown> {
    return this.Proxy.model;
  }

  override onLoad(): void {
    this.Proxy.Init();
    app.add('hidden', () => this.Model.leave(), this);
    app.add('shown', () => this.Model.comeBack(), this);
  }
  override onDestroy(): void {
    this.Proxy.destory();
    this.Model.clear();
  }
}
