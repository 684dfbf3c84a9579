import { assets, type Bundle, type Node, Prefab } from '#engine';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { UIPath } from '../../../global/enum/game/Const';
import { LobbyEvent } from '../../../global/enum/game/Event';
import { showDownTipBundleName } from '../../../global/enum/game/UIUtils';
import { PopHelper } from '../../../global/PopHelper';
import { LanguageModel } from '../../../model/LanguageModel';
import { WalletHelper } from '../../Wallet/WalletHelper';

// What a tap in the lobby opens. The player hears of a screen that this build does not have yet.

export function openPanel(path: UIPath, onLoaded?: (panel: Node) => void): void {
  ifThere(assets.resources, path, () => UIHelper.Instance.addMaskLayer(path, onLoaded));
}

/** For screens that are opened elsewhere. */
export function openScreen(path: UIPath, open: () => void): void {
  ifThere(assets.resources, path, open);
}

export function openAddCash(): void {
  openScreen(UIPath.AddCash, () => WalletHelper.Instance.openRecharge());
}
export function openWithdraw(): void {
  openScreen(UIPath.WalletWithdraw, () => WalletHelper.Instance.openWithdraw());
}

/**
 * A page of an asset bundle; the first tap of all only fetches the bundle. The lobby is covered until the page is
 * there, or `open` has opened it.
 */
export function openPage(bundleName: string, path: string, button: Node, open: () => void): void {
  showDownTipBundleName(bundleName, button, (bundle) => {
    if (bundle) ifThere(bundle, path, open, uncover);
    else uncover();
  });
}

export function uncover(): void {
  tell(LobbyEvent.WAITING_SUB, { show: false });
}

export function sayComingSoon(): void {
  PopHelper.Instance.showTips(LanguageModel.getString('PROMPT_COME'));
}

function ifThere(bundle: Bundle, path: string, open: () => void, missing = () => {}): void {
  bundle.load(path, Prefab, (error, _) => {
    if (!error) {
      open();
      return;
    }
    missing();
    sayComingSoon();
  });
}
