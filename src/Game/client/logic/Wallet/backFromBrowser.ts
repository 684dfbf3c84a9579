import type { Component } from '#engine';
import { MonthCardProxy } from '#src/Game/client/model/MonthCardProxy';
import * as Platform from '#src/Game/platform/Platform';

/** The player is back from the browser or from another app, and may have paid there. */
export function backFromBrowser(screen: Component, refresh = (): void => {}): void {
  screen.scheduleOnce(() => {
    MonthCardProxy.Instance.sendGetMonthCardList();
    refresh();
    Platform.sendCloseWebViewEvent();
  });
}
