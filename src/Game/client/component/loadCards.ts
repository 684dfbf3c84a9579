import { type Node, Prefab } from '#engine';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import type { CardCode } from '../global/cards';
import { UIPath } from '../global/enum/game/Const';
import { Card } from './Card';

/** Calls `done` with a function that makes cards, face up. Never calls it if their prefab can't be loaded. */
export function loadCards(done: (make: (code: CardCode, wild?: CardCode) => Node) => void): void {
  ResLoader.Instance.loadRes(UIPath.Card, Prefab, (_, prefab) => {
    if (!prefab) return;
    done((code, wild) => {
      const node = prefab.instantiate();
      node.get(Card)?.init(code, true, wild);
      return node;
    });
    ResLoader.Instance.releaseRes(UIPath.Card, Prefab);
  });
}

/** Lays one card into the middle of a node, in the place of what lies there. */
export function layCard(place: Node, code: CardCode, wild: CardCode): void {
  place.destroyChildren();
  loadCards((make) => {
    if (!place.isValid) return;
    place.destroyChildren();
    place.add(make(code, wild));
  });
}
