import { parseArgs } from 'node:util';
import { clientFromSources, packagedClient } from './client';
import { oneTimeCode } from './controllers/User';
import { createService, type Service } from './service';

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
    const service = createService({ client: (request, response) => files(request, response) });
    const files = dist ? packagedClient(dist) : await clientFromSources(service.server);
    const address = await listen(service, port, host);
    console.log(`Open ${address}\nThe code of every text message is ${oneTimeCode}.`);
  } catch (error) {
    console.error(`${error instanceof Error ? error.message : error}\n${usage}`);
    process.exit(1);
  }
}

/** Another port will do, unless one was asked for. */
function listen(service: Service, port: string | undefined, host: string | undefined) {
  if (port) return service.listen(Number(port), host);
  return service.listen(DEFAULT_PORT, host).catch(() => service.listen(0, host));
}
