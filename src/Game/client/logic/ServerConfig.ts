import { Component, type Label, type ProgressBar } from '#engine';
import { LaunchScene } from './LaunchScene';

/** Starts the launch. Entry activates this node once the configuration lets the client in. */
export class ServerConfig extends Component {
  LoadingBar!: ProgressBar;
  ProgressLab!: Label;

  override onLoad(): void {
    this.node.get(LaunchScene)?.startLaunch();
  }
  override update(): void {
    if (this.ProgressLab.node.active) {
      this.ProgressLab.text = `${Math.ceil(100 * this.LoadingBar.progress)}%`;
    }
  }
}
