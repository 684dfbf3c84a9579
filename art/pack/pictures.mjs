// Pictures in files of their own, which the stand-in service serves.
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';

const scale = 2;

export async function buildPictures(frames, draw, folder) {
  mkdirSync(folder, { recursive: true });
  for (const frame of frames) {
    const { width, height, pixels } = draw(frame, scale);
    const picture = sharp(Buffer.from(pixels), { raw: { width, height, channels: 4 } });
    await picture.webp({ effort: 6, quality: 88 }).toFile(join(folder, `${frame.name}.webp`));
  }
}
