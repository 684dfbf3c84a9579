import { expect, it } from 'vitest';
import { find } from '#engine';
import { startClient } from '#src/headless/testing';

it('shows the gallery', async () => {
  await startClient({ scene: 'Gallery' });
  expect(find('Canvas/UILayer/Pieces')?.children.length).toBeGreaterThan(10);
});
