import { after, Component, type Node, scenes } from '#engine';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';

interface Panel {
  readonly path: string;
  readonly onLoaded: (panel: Node) => void;
  readonly z?: number | undefined;
}

let scene: Node | undefined;
/** Of this scene; the first one is open. */
let panels: readonly Panel[] = [];

/** For what comes without being asked for: the next one opens when the one before is closed. */
export function openInTurn(panel: Panel): void {
  if (scene !== scenes.current) panels = [];
  scene = scenes.current;
  if (panels.some(({ path }) => path === panel.path)) return;
  panels = [...panels, panel];
  if (panels.length === 1) open(panel);
}

/** It is no longer to be seen, whether it is open or still waits. */
export function takeBack(path: string): void {
  panels = panels.filter((panel, turn) => turn === 0 || panel.path !== path);
  const open = UIHelper.Instance.getMaskLayer(path);
  if (open) UIHelper.Instance.removeMaskLayer(open);
}

function open(panel: Panel): void {
  const show = (node: Node) => {
    node.attach(Turn, { panel });
    panel.onLoaded(node);
  };
  UIHelper.Instance.addMaskLayer(panel.path, show, panel.z);
}

/** Ends with its panel. */
class Turn extends Component {
  panel!: Panel;

  override onDestroy(): void {
    after(0, () => {
      if (scene !== scenes.current || panels[0] !== this.panel) return;
      panels = panels.slice(1);
      const [next] = panels;
      if (next) open(next);
    });
  }
}
