import type { ClipboardPort } from '#engine';

/** A browser tells a page nothing of other apps' copies; it knows what was copied and pasted here, and `copied` before. */
export function watchClipboard(copied = ''): ClipboardPort {
  let last = copied;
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
