import type { ClipboardPort } from '#engine';

/** A browser tells a page nothing of other apps' copies; it knows what was copied and pasted here. */
export function watchClipboard(): ClipboardPort {
  let last = '';
  addEventListener('paste', (event) => {
    last = event.clipboardData?.getData('text/plain') ?? last;
  });
  return {
    read: () => last,
    write: (text) => {
      last = text;
      navigator.clipboard?.writeText(text).catch(() => {});
    },
  };
}
