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
 * Opens an address that came from outside: a web page, or a link into another app. Returns false for one that
 * would run a script here or read the device's files, and doesn't open it. A browser may block what doesn't
 * follow a tap at once: then the player opens it by a button.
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
    // opens within the tap: WebKit blocks what opens after the alert has closed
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

/** The scheme as the system will read it. `URL` ignores spaces and line breaks, as the system does. */
function schemeOf(address: string): string | null {
  try {
    return new URL(address, 'https://none').protocol;
  } catch {
    return null;
  }
}
