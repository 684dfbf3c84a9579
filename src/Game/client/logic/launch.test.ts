import { afterEach, test } from 'vitest';
import { scenes } from '#engine';
import { type Served, startWithService } from '#src/headless/service';
import { MemoryFiles } from '#src/headless/stores';
import { tap, until } from '#src/headless/testing';
import { Phone } from '#src/phone/phone';

let served: Served;

const phone = (referrer: string | null = 'organic') =>
  new Phone({ system: 'android', files: new MemoryFiles(), id: 'phone-1', referrer });
const isAt = (scene: string) => () => scenes.current.name === scene;

afterEach(() => served.close());

test('a', async () => {
  served = await startWithService({ system: 'android', native: phone() });
  await until(isAt('Login'));
  const s = scenes.current.names();
  tap(s.get('Toggle')!);
  const guest = [...s.keys()];
  console.log(guest.join(' '));
});
