import { after, assets, Component, type Node, Prefab, scenes } from '#engine';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';

interface Panel {
  readonly path: string;
  readonly onLoaded: (panel: Node) => void;
  readonly z?: number | undefined;
  /** What it tells, for windows of one path that each tell something else. */
  readonly news?: number | undefined;
}

let scene: Node | undefined;
/** Of this scene; the first one is open, or on its way. */
let panels: readonly Panel[] = [];
let opened: Panel | undefined;
let isHeld = false;

/** For what comes without being asked for: the next one opens when the one before is closed, or can't be loaded. */
export function openInTurn(panel: Panel): void {
  if (scene !== scenes.current) panels = [];
  scene = scenes.current;
  if (panels.some(({ path, news }) => path === panel.path && news === panel.news)) return;
  panels = [...panels, panel];
  if (panels.length === 1) open(panel);
}

/** They are no longer to be seen, whether they are open, on their way or still wait. */
export function takeBack(...paths: readonly string[]): void {
  const [first] = panels;
  panels = panels.filter((panel) => panel === first || !paths.includes(panel.path));
  for (const path of paths) {
    const open = UIHelper.Instance.getMaskLayer(path);
    if (open) UIHelper.Instance.removeMaskLayer(open);
    else if (first?.path === path) end(first);
  }
}

/** From now on they wait: a celebration isn't covered. */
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

/** Ends with its panel. */
class Turn extends Component {
  panel!: Panel;

  override onDestroy(): void {
    after(0, () => end(this.panel));
  }
}
