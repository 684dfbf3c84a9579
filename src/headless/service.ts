import { app, loop, type Seconds } from '#engine';
import { HandClock } from '../../standin/clock';
import { createService, type Service, type ServiceOptions } from '../../standin/service';
import { type HeadlessPorts, seeded } from './ports';
import { type StartOptions, settled, startClient } from './testing';

export interface Served {
  readonly device: HeadlessPorts;
  readonly service: Service;
  /**
   * The player leaves the app for this long, or until the condition holds. The service goes on and its
   * messages arrive, but no frame is drawn.
   */
  leave(seconds: Seconds, until?: () => boolean): Promise<void>;
  /** Stops the service's clock. */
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
  const keepUp = () => clock.advance(device.now() - clock.now());
  const hold = loop.on('start', keepUp);
  return {
    device,
    service,
    async leave(seconds, until = () => false) {
      app.emit('hidden', undefined);
      for (let passed = 0; passed < seconds && !until(); passed += 0.5) {
        device.unseen += 500;
        keepUp();
        await settled();
        await new Promise((resolve) => setTimeout(resolve, 1));
      }
      loop.sleep(device.unseen);
      device.unseen = 0;
      app.emit('shown', undefined);
    },
    hold,
    close: async () => {
      hold();
      await service.close();
    },
  };
}
