import { vi } from 'vitest';
import { PopHelper } from './PopHelper';

/** For tests of models: there is no scene to show them in. */
export function withoutPopUps(): void {
  for (const name of ['initTipsPool', 'showTips', 'showAlert', 'showWaiting', 'hideWaiting'] as const) {
    vi.spyOn(PopHelper.prototype, name).mockReturnValue();
  }
}
