import { loop } from '#engine';
import { HandClock } from '../../standin/clock';
import { createService, type Service } from '../../standin/service';
import { type HeadlessPorts, seeded } from './ports';
import { type StartOptions, startClient } from './testing';

export interface Served {
  readonly device: HeadlessPorts;
  readonly service: Service;
  /** For `afterAll` or `afterEach`. */
  close(): Promise<void>;
}

/** Starts the client with a local service of its own; both go by the client's clock. Wait with `until`. */
export async function startWithService(options: StartOptions = {}): Promise<Served> {
  const clock = new HandClock(options.now);
  const service = createService({ clock, random: seeded(options.seed ?? 1), log: () => {} });
  const server = await service.listen();
  const device = await startClient({ ...options, now: clock.now(), server });
  const leave = loop.on('start', () => clock.advance(device.now() - clock.now()));
  return {
    device,
    service,
    close: async () => {
      leave();
      await service.close();
    },
  };
}
