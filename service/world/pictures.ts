import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { MessageAttachment } from '@/contract/groupMessage';
import { demoId } from '../frame/ids';

const FOLDER = join(__dirname, '../assets');

/** The pictures that came with the service, by their asset key. */
const files = new Map(
  readdirSync(FOLDER, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.webp'))
    .map((name) => [
      demoId(`picture ${name.replaceAll('\\', '/').slice(0, -'.webp'.length)}`),
      join(FOLDER, name),
    ]),
);

export const pictureFile = (key: string): string | undefined => files.get(key);

/** The asset key of a picture, by its path under `assets/`; null when nobody drew it. */
export function pictureKey(name: string): string | null {
  const key = demoId(`picture ${name}`);
  return files.has(key) ? key : null;
}

/** A picture as a post carries it. */
export function pictureAttachment(name: string): MessageAttachment {
  const assetId = pictureKey(name);
  if (!assetId) throw new Error(`There is no picture ${name}`);
  return { kind: 'image', assetId, name: `${name.split('/').at(-1)}.webp`, ...sizeOf(files.get(assetId)!) };
}

/** A lossy WebP file tells its size in its first frame. */
function sizeOf(file: string) {
  const bytes = readFileSync(file);
  const frame = bytes.indexOf(Buffer.from([0x9d, 0x01, 0x2a]));
  return { width: bytes.readUInt16LE(frame + 3) & 0x3fff, height: bytes.readUInt16LE(frame + 5) & 0x3fff };
}
