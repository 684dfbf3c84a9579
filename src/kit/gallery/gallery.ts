import { Component, handler, type Node, script, type Toggle } from '#engine';
import { oneOf, row, sceneRoot, tab, topBar } from '#kit';
import { choices } from './choices';
import { pieces } from './pieces';

const pages = { Pieces: pieces, Choices: choices };

export function gallery(): Node {
  const ui = new Gallery();
  const names = Object.keys(pages);
  const views = Object.values(pages).map((page) => page());
  for (const view of views.slice(1)) view.active = false;
  const tabs = names.map((name, i) => tab(name, { checked: i === 0, taps: handler(ui, 'onPage', `${i}`) }));
  const { canvas, UILayer } = sceneRoot('lobby', ...views, topBar(oneOf(row({ gap: 8 }, ...tabs))));
  script(canvas, ui, { UILayer, views });
  return canvas;
}

export class Gallery extends Component {
  UILayer!: Node;
  views!: Node[];

  onPage(_: Toggle, page: string): void {
    for (const [i, view] of this.views.entries()) view.active = i === Number(page);
  }
}
