import type { Node, Point } from '#engine';
import { addEmojiUI, type EmojiHost, type EmojiPanel, playEmoji } from './AnimTool';

/**
 * What the players of a table throw at each other: the picker for the seat that was tapped, and the things in the air.
 * Each table says where its seats are and how its service is told.
 */
export abstract class EmojiRelay implements EmojiHost {
  private _emojiUI: EmojiPanel | undefined;

  /** Where the picker opens for a seat. */
  abstract getEmojiUIPos(seat: number): Point | undefined;
  /** Both points and everything that is thrown are in its space. */
  abstract getEmojiParent(): Node;
  abstract sendEmoji(seat: number, prop: number): void;

  showEmojiLayer(seat: number): void {
    const place = this.getEmojiUIPos(seat);
    if (!place) return;
    if (this._emojiUI?.isValid) this._emojiUI.showLayer(place, seat);
    else addEmojiUI(this, place, seat);
  }
  setEmojiUI(panel: EmojiPanel): void {
    this._emojiUI = panel;
  }

  hideEmojiUI(): void {
    if (this._emojiUI?.isValid) this._emojiUI.node.active = false;
  }
  /** Closes the picker if it is open for that seat. */
  hideEmojiUIWithIndex(seat: number): void {
    if (this._emojiUI?.getEndIndex() === seat) this.hideEmojiUI();
  }

  protected throwProp(from: Point, to: Point, prop: number, isToLeftSide: boolean): void {
    playEmoji(from, to, this.getEmojiParent(), prop, isToLeftSide ? -1 : 1);
  }
}
