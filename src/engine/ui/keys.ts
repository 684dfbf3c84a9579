import { scenes } from '../scenes';
import { isOpenAt, touches } from '../touch';
import { Button } from './button';

/** Taps the topmost button with this key that a finger could reach; false: there is none. */
export function pressKey(key: string): boolean {
  const button = scenes.stage.getAll(Button).findLast((other) => other.key === key && isOpenAt(other.node));
  if (button) touches.tap(button.node);
  return button !== undefined;
}
