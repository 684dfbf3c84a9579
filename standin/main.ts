import { parseArgs } from 'node:util';
import { runnerImport } from 'vite';
import { clientFromSources, packagedClient } from './client';
import { oneTimeCode } from './controllers/User';
import { type ClientFiles, createService, type Service } from './service';

const DEFAULT_PORT = 4600;

const usage = `Usage: npm start -- [options]
  --port <number>   listen there and nowhere else
  --host <name>     be reachable from other machines, for example 0.0.0.0
  --dist <folder>   serve a packaged client instead of the sources`;

const options = {
  port: { type: 'string' },
  host: { type: 'string' },
  dist: { type: 'string' },
} as const;

export async function start(args: string[]) {
  try {
    const { port, host, dist } = parseArgs({ args, options }).values;
    const service = dist ? createService(packagedClient(dist)) : await serviceForSources();
    const address = await listen(service, port, host);
    console.log(`Open ${address}\nThe code of every text message is ${oneTimeCode}.`);
  } catch (error) {
    console.error(`${error instanceof Error ? error.message : error}\n${usage}`);
    process.exit(1);
  }
}

async function serviceForSources(): Promise<Service> {
  const client: ClientFiles = (request, response) => files(request, response);
  const service = createService({ client });
  const files = await clientFromSources(service.server, renewer(service, client));
  return service;
}

/** Puts a new service in the place of the running one when its sources change. */
function renewer(service: Service, client: ClientFiles) {
  let timer: NodeJS.Timeout | undefined;
  let renewal = Promise.resolve();
  const renew = async () => {
    try {
      const { module } = await runnerImport<typeof import('./service')>('./standin/service.ts');
      service = module.createService({ client, former: service });
      console.log('The service runs with your change; its rooms are gone, its players are not.');
    } catch (error) {
      console.log(
        `The service runs on without your change: ${error instanceof Error ? error.message : error}`,
      );
    }
  };
  return (file: string) => {
    if (!/^standin\b.*(?<!\.test)\.ts$/.test(file)) return;
    clearTimeout(timer);
    timer = setTimeout(() => (renewal = renewal.then(renew)), 200);
  };
}

/** Takes any free port if the usual one is in use, unless a port was asked for. */
function listen(service: Service, port: string | undefined, host: string | undefined) {
  if (port) return service.listen(Number(port), host);
  return service.listen(DEFAULT_PORT, host).catch(() => service.listen(0, host));
}
