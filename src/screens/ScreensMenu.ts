import { type Button, type Node, ports, type Toggle } from '#engine';
import { LobbyEvent } from '#src/Game/client/global/enum/game/Event';
import { openTable } from '#src/Game/client/global/heldRooms';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import type { Joined } from '#src/Game/client/model/LobbyModel';
import { UserModel } from '#src/Game/client/model/UserModel';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { allScreens } from './all';
import { order } from './ways';

const MODES: Readonly<Record<string, number>> = { gold: 1, cash: 2 };

/** Opens any screen, and hides while something lies over it. To come back from a scene, reload the page. */
export class ScreensMenu extends Listener {
  Background!: Node;
  UILayer!: Node;
  TopLayer!: Node;
  Menu!: Node;

  /** For tools, which open them by name. */
  readonly screens = Object.entries(allScreens).flatMap(([feature, screens]) =>
    Object.entries(screens).map(([name, { until }]) => ({ feature, name, until })),
  );

  protected override readonly events = {
    [LobbyEvent.LOBBY_JOIN]: this.onJoined,
  };

  override onLoad(): void {
    UIHelper.Instance.setLayers(this.Background, this.UILayer, this.TopLayer);
  }

  override update(): void {
    this.Menu.active = !this.isCovered;
  }

  get isCovered(): boolean {
    const open = [...this.UILayer.children, ...this.TopLayer.children];
    return open.some((node) => node !== this.Menu && !PASSING.includes(node.name));
  }

  onMode(_: Toggle | null, mode: string): void {
    UserModel.Instance.setArriagn(MODES[mode] ?? 1);
  }
  onLanguage(_: Toggle | null, language: string): void {
    ports().store.set('LanguageType', JSON.stringify(language));
    LanguageModel.Instance.Init();
  }
  onScreen(_: Button | null, name: string): void {
    const screen = Object.values(allScreens).find((screens) => name in screens)?.[name];
    if (screen?.account) order('bring', { state: screen.account }, screen.open);
    else screen?.open();
  }

  private onJoined({ detail }: BusEvent<Joined>): void {
    if (detail?.play) openTable(detail.play.cls);
  }
}

/** Nodes over the list that don't hide it. */
const PASSING = ['Tips', 'Waiting'];
