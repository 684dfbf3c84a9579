import { loop, type Milliseconds, onRestart, ports } from '#engine';
import { md5 } from '../global/Tools';

/** Gets the picture's address on the phone, or the error if it couldn't be fetched. */
type Arrived = (...result: [error: null, address: string] | [error: Error, address: null]) => void;

const FOLDER = 'UserImagePath/';
const TIMEOUT: Milliseconds = 30_000;

/** By address: the callbacks that wait for a picture that is being fetched. */
const waiting = new Map<string, Arrived[]>();
onRestart(() => waiting.clear());

/** Fetches a picture once and keeps it on the phone for good. */
export function cachePicture(url: string, arrived: Arrived): void {
  const file = `${FOLDER}${md5(url)}.png`;
  const { files, http } = ports();
  if (files.exists(file)) {
    arrived(null, files.address(file));
    return;
  }
  const others = waiting.get(url);
  if (others) {
    others.push(arrived);
    return;
  }
  waiting.set(url, [arrived]);
  http.send({ method: 'GET', url, headers: {}, timeout: TIMEOUT, binary: true }, (result) => {
    const bytes = result.kind === 'loaded' && result.status === 200 ? result.bytes : null;
    const problem = !bytes?.length
      ? 'Remote download file failed.'
      : !keep(file, bytes) && 'Remote write file failed.';
    if (problem) console.log(problem);
    const waiters = waiting.get(url) ?? [];
    waiting.delete(url);
    for (const waiter of waiters) {
      loop.guard(() => (problem ? waiter(new Error(problem), null) : waiter(null, files.address(file))));
    }
  });
}

/** Writes under another name first, so that a half-written file is never taken for the picture. */
function keep(file: string, bytes: Uint8Array): boolean {
  const { files } = ports();
  const half = `${file}.part`;
  files.makeFolder(FOLDER);
  return files.write(half, bytes) && files.rename(half, file);
}
