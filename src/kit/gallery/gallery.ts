import {
  assets,
  type Button,
  bindings,
  Component,
  handler,
  JsonTable,
  type Node,
  script,
  type Toggle,
  tween,
} from '#engine';
import { button, oneOf, row, sceneRoot, tab, topBar } from '#kit';
import { lists } from './lists';
import { lobby } from './lobby';
import notice from './notice';
import { pieces } from './pieces';
import { tables } from './tables';
import { texts } from './texts';

export function gallery(): Node {
  const ui = new Gallery();
  const pages = {
    Pieces: pieces(),
    Texts: texts((language) => handler(ui, 'onLanguage', language)),
    Lists: lists(),
    Tables: tables(handler(ui, 'onTurn')),
    Lobby: lobby(),
  };
  const names = Object.keys(pages);
  const tabs = names.map((name, i) => tab(name, { checked: i === 0, taps: handler(ui, 'onPage', name) }));
  const { canvas, TopLayer } = sceneRoot(
    'lobby',
    ...Object.values(pages),
    topBar(
      oneOf(row({ gap: 8 }, ...tabs)),
      button('gold', 'Pop-up', { right: 24, width: 150, height: 54, taps: handler(ui, 'onPopUp') }),
    ),
  );
  for (const page of Object.values(pages)) page.active = page === pages.Pieces;
  script(canvas, ui, { pages: Object.values(pages), TopLayer });
  return canvas;
}

export class Gallery extends Component {
  pages!: Node[];
  TopLayer!: Node;

  override onLoad(): void {
    this.onLanguage(null, 'en');
  }

  onPage(_: Toggle, name: string): void {
    for (const page of this.pages) page.active = page.name === name;
  }

  onPopUp(): void {
    this.TopLayer.add(notice().node);
  }

  onLanguage(_: Toggle | null, language: string): void {
    assets.resources.load('config/language', JsonTable, (_error, table) => {
      if (!table || !Array.isArray(table.data)) return;
      bindings.add('Language', Object.fromEntries(table.data.map((line) => [line.id, line[language]])));
    });
  }

  /** Turns the tapped card over. */
  onTurn({ node }: Button): void {
    const [front, back] = ['Front', 'Back'].map((name) => node.child(name)!);
    const from = node.turn;
    tween(node)
      .to(0.25, { turn: from - 90 })
      .call(() => {
        front!.active = !front!.active;
        back!.active = !back!.active;
      })
      .to(0.25, { turn: from - 180 })
      .start();
  }
}
