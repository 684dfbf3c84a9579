import { createHash } from 'node:crypto';
import { MANIFEST } from '../../tools/dataFolders';
import { fields, parse } from '../wire';
import { bundleData, type DataReader } from './files';
import { type Answer, json, type Site } from './site';

/** A file that only updates have, so that there is always something to load. */
const NOTES = 'data/resources/notes.txt';

/** Offers the client's own data as an update to any version: to 1.2.3 under the address "/1.2.3/". */
export function appUpdate(read: DataReader): Site {
  const data = bundleData(read);
  return async (visit) => {
    const [, version = '', file = ''] = /^\/([\d.]+)\/(.+)$/.exec(visit.path) ?? [];
    const notes: Answer = { status: 200, type: 'text/plain', body: `Version ${version}` };
    if (file === 'version.manifest') return json({ version });
    if (file === MANIFEST) {
      const { files, ...rest } = parse(String((await read(`/resources/${MANIFEST}`))?.body));
      return json({ ...rest, version, files: { ...fields(files), [NOTES]: entryOf(notes.body) } });
    }
    return file === NOTES ? notes : data({ ...visit, path: file.replace('data', '') });
  };
}

const entryOf = (body: string | Uint8Array) => ({
  digest: createHash('md5').update(body).digest('hex'),
  size: body.length,
});
