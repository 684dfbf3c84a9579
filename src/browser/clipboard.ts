import type { ClipboardPort } from '#engine';

/** Knows `copied` and what was copied or pasted here; browsers hide from pages what other apps copied. */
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
