import { Component, type Node } from '#engine';
import { pickPicture } from '#src/Game/client/global/pickedPicture';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';

export const Side = { FRONT: 0, BACK: 1 } as const;
export type Side = (typeof Side)[keyof typeof Side];

/** Shows how a side of the card should look, and asks for a photo of it. */
export class WalletSelectImg extends Component {
  AadhaarFront!: Node;
  AadhaarBack!: Node;

  InitView(side: Side): void {
    this.AadhaarFront.active = side === Side.FRONT;
    this.AadhaarBack.active = side === Side.BACK;
  }

  onPhotographClicked(): void {
    this.onCloseClicked();
    pickPicture('camera', 'card');
  }
  onSelectClicked(): void {
    this.onCloseClicked();
    pickPicture('album', 'card');
  }
  onCloseClicked(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }
}
