import { after, assets, Component, type Node, Prefab, scenes } from '#engine';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';

interface Panel {
  readonly path: string;
  readonly onLoaded: (panel: Node) => void;
  readonly z?: number | undefined;
  /** Tells apart panels of the same path that show different news. */
  readonly news?: number | undefined;
}

let scene: Node | undefined;
/** The panels of this scene. The first one is open or loading, the others wait. */
let panels: readonly Panel[] = [];
let opened: Panel | undefined;
let isHeld = false;

/** For panels that open by themselves: each waits until the one before is closed, or couldn't be loaded. */
export function openInTurn(panel: Panel): void {
  if (scene !== scenes.current) panels = [];
  scene = scenes.current;
  if (panels.some(({ path, news }) => path === panel.path && news === panel.news)) return;
  panels = [...panels, panel];
  if (panels.length === 1) open(panel);
}

/** Closes these panels. Those that are loading or waiting don't open. */
export function takeBack(...paths: readonly string[]): void {
  const [first] = panels;
  panels = panels.filter((panel) => panel === first || !paths.includes(panel.path));
  for (const path of paths) {
    const open = UIHelper.Instance.getMaskLayer(path);
    if (open) UIHelper.Instance.removeMaskLayer(open);
    else if (first?.path === path) end(first);
  }
}

/** Lets panels wait, so that none covers a celebration. */
export function holdPanels(): void {
  isHeld = true;
}
export function releasePanels(): void {
  isHeld = false;
  after(0, () => {
    const [first] = panels;
    if (first) open(first);
  });
}

function open(panel: Panel): void {
  const show = (node: Node) => {
    node.attach(Turn, { panel });
    panel.onLoaded(node);
  };
  assets.resources.load(panel.path, Prefab, (...[error]) => {
    if (error) end(panel);
    else if (isTurnOf(panel) && !isHeld && panel !== opened) {
      opened = panel;
      UIHelper.Instance.addMaskLayer(panel.path, show, panel.z);
    }
  });
}

function end(panel: Panel): void {
  if (!isTurnOf(panel)) return;
  panels = panels.slice(1);
  const [next] = panels;
  if (next) open(next);
}

const isTurnOf = (panel: Panel): boolean => scene === scenes.current && panels[0] === panel;

/** Sits on an open panel. When the panel closes, it's the next one's turn. */
class Turn extends Component {
  panel!: Panel;

  override onDestroy(): void {
    after(0, () => end(this.panel));
  }
}
