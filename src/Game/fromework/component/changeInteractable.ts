import { type Button, Sprite } from '#engine';

type Frame = Sprite['frame'];

/** The frames of each button: the one that it showed first, and the first grey one that it was given. */
const frames = new WeakMap<Button, { readonly normal: Frame; gray: Frame }>();

/** Switches a button on or off. A button that is off shows its grey frame, if one is given. */
export function changeInteractable(button: Button, interactable: boolean, gray: Frame = null): void {
  const sprite = button.node.get(Sprite);
  const known = frames.get(button) ?? { normal: sprite?.frame ?? null, gray };
  known.gray ??= gray;
  frames.set(button, known);
  if (interactable === button.interactable) return;
  button.interactable = interactable;
  if (!sprite) return;
  if (interactable) sprite.frame = known.normal;
  else if (gray) sprite.frame = known.gray;
}
