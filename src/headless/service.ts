import { loop } from '#engine';
import { HandClock } from '../../standin/clock';
import { createService, type Service, type ServiceOptions } from '../../standin/service';
import { type HeadlessPorts, seeded } from './ports';
import { type StartOptions, startClient } from './testing';

export interface Served {
  readonly device: HeadlessPorts;
  readonly service: Service;
  /** The service's time stands still from now on. */
  hold(): void;
  /** For `afterAll` or `afterEach`. */
  close(): Promise<void>;
}

/** Starts the client with a local service of its own; both go by the client's clock. Wait with `until`. */
export async function startWithService(
  options: StartOptions & Pick<ServiceOptions, 'onRequest'> = {},
): Promise<Served> {
  const clock = new HandClock(options.now);
  const { onRequest = () => {}, seed = 1 } = options;
  const service = createService({ clock, random: seeded(seed), log: () => {}, onRequest });
  const server = await service.listen();
  const device = await startClient({ ...options, now: clock.now(), server });
  const hold = loop.on('start', () => clock.advance(device.now() - clock.now()));
  return {
    device,
    service,
    hold,
    close: async () => {
      hold();
      await service.close();
    },
  };
}
