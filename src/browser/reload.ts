/** Loads the page anew once it can be had: without a network the browser would show a page of its own instead. */
export async function reloadPage(): Promise<void> {
  while (!(await isThere())) {
    document.body.classList.add('offline');
    await new Promise((done) => setTimeout(done, 1000));
  }
  location.reload();
}

const isThere = (): Promise<boolean> =>
  fetch(location.href, { method: 'HEAD', cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  );
