import { scenes } from '../scenes';
import { isOpenAt, touches } from '../touch';
import { Button } from './button';

/**
 * Taps the topmost button with this key that a finger could reach; false: there is none on the screen, not even under
 * something that has to end first.
 */
export function pressKey(key: string): boolean {
  const buttons = scenes.stage.getAll(Button).filter((button) => button.key === key && button.node.running);
  const open = buttons.findLast(({ node }) => isOpenAt(node));
  if (open) touches.tap(open.node);
  return buttons.length > 0;
}
