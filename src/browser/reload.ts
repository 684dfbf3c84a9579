/** Reloads the page once there is a network; without one, the browser would show an error page instead. */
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
