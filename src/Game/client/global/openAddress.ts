import { ports } from '#engine';
import { LanguageModel } from '../model/LanguageModel';
import { PopHelper } from './PopHelper';

const REFUSED: readonly string[] = [
  'javascript:',
  'vbscript:',
  'data:',
  'blob:',
  'file:',
  'filesystem:',
  'content:',
];

/**
 * Opens an address that came from outside, a web page or a link into another app; false: one that would run as
 * script here or read the device's files stays closed. A browser may keep back what doesn't follow a tap at once: then
 * the player opens it by a button.
 */
export function openAddress(address: string, opened = (): void => {}): boolean {
  const scheme = schemeOf(address);
  if (scheme === null || REFUSED.includes(scheme)) return false;
  if (ports().openUrl(address)) {
    opened();
    return true;
  }
  PopHelper.Instance.showAlert({
    title: LanguageModel.getString('PROMPT_NOTICE'),
    content: LanguageModel.getString('PAGE_READY'),
    rightTitle: LanguageModel.getString('PAGE_OPEN'),
    // within the tap itself: WebKit keeps back what opens once the alert has gone
    rightNotHideAlert: true,
    rightCallFunc: () => {
      if (!ports().openUrl(address)) return;
      PopHelper.Instance.closeAlert();
      opened();
    },
    isUrgent: true,
  });
  return true;
}

/** As the system will read it: it passes over blanks and line breaks. */
function schemeOf(address: string): string | null {
  try {
    return new URL(address, 'https://none').protocol;
  } catch {
    return null;
  }
}
