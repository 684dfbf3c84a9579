import { vi } from 'vitest';
import { PopHelper } from './PopHelper';

/** For tests of models, which have no scene in which pop-ups could show. */
export function withoutPopUps(): void {
  for (const name of ['initTipsPool', 'showTips', 'showAlert', 'showWaiting', 'hideWaiting'] as const) {
    vi.spyOn(PopHelper.prototype, name).mockReturnValue();
  }
}
