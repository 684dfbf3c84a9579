import type { Node, Point } from '#engine';
import { addEmojiUI, type EmojiHost, type EmojiPanel, playEmoji } from './AnimTool';

/**
 * Lets the players of a table throw things at each other: opens the picker for the seat that was tapped, and
 * shows what flies. Each table says where its seats are, and how to tell its service.
 */
export abstract class EmojiRelay implements EmojiHost {
  private _emojiUI: EmojiPanel | undefined;

  /** Where the picker opens for a seat. */
  abstract getEmojiUIPos(seat: number): Point | undefined;
  /** The node in which things fly. All positions are relative to it. */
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
