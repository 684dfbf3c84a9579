import { scenes } from '../scenes';
import { isOpenAt, touches } from '../touch';
import { view } from '../view';
import { Button } from './button';
import { InputBlocker } from './inputBlocker';

/**
 * Taps the topmost button with this key that a finger could reach. False: the screen has no such button, not
 * even a covered one, and no window is open.
 */
export function pressKey(key: string): boolean {
  const buttons = scenes.stage.getAll(Button).filter((button) => button.key === key && button.node.running);
  const open = buttons.findLast(({ node }) => isOpenAt(node));
  if (open) touches.tap(open.node);
  return buttons.length > 0 || hasWindow();
}

/** Whether something takes the touches of the whole screen. */
const hasWindow = (): boolean =>
  scenes.stage.getAll(InputBlocker).some(({ node }) => node.running && node.width >= view.width);
