import { standard } from '#src/deployment';
import { readDeployment } from '#tools/deployment';

/** The service answers clients that were packaged with these settings. */
export const deployment = { ...standard, ...readDeployment(process.env) };
