import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { MessageAttachment } from '@/contract/groupMessage';
import { demoId } from '../frame/ids';

const FOLDER = join(__dirname, '../assets');

interface PictureFacts {
  /** Seen by everyone who knows the key, or by readers of the message that carries it. */
  purpose: 'cover' | 'message';
  sizeBytes: number;
  width: number;
  height: number;
  thumbhash?: string;
}

/** Tiny previews of the pictures, written down when they are drawn. */
const thumbhashes: Record<string, string> = JSON.parse(
  readFileSync(join(FOLDER, 'thumbhashes.json'), 'utf8'),
);

const publicKey = (name: string) => demoId(`picture ${name}`);
const privateKey = (name: string) => demoId(`attachment ${name}`);

type Picture = { name: string; path: string; thumbhash?: string; purpose: PictureFacts['purpose'] };

/** The pictures that came with the service. Each has two keys: one for covers and faces, one for messages. */
const files = new Map<string, Picture>();

for (const file of readdirSync(FOLDER, { recursive: true, encoding: 'utf8' })) {
  if (!file.endsWith('.webp')) continue;
  const name = file.replaceAll('\\', '/').slice(0, -'.webp'.length);
  const picture = { name, path: join(FOLDER, file), thumbhash: thumbhashes[name] };
  files.set(publicKey(name), { ...picture, purpose: 'cover' });
  files.set(privateKey(name), { ...picture, purpose: 'message' });
}

export const pictureFile = (key: string): string | undefined => files.get(key)?.path;

/** The name under which a picture was drawn. */
export const pictureName = (key: string): string | undefined => files.get(key)?.name;

/** The asset key of a picture, by its path under `assets/`; null when nobody drew it. */
export function pictureKey(name: string): string | null {
  const key = publicKey(name);
  return files.has(key) ? key : null;
}

const known = new Map<string, PictureFacts>();

export function pictureFacts(key: string): PictureFacts | undefined {
  const file = files.get(key);
  if (file && !known.has(key)) {
    const bytes = readFileSync(file.path);
    const { purpose, thumbhash } = file;
    known.set(key, { purpose, sizeBytes: bytes.length, ...sizeOf(bytes), thumbhash });
  }
  return known.get(key);
}

/** A picture as a post carries it. */
export function pictureAttachment(name: string): MessageAttachment {
  const assetId = privateKey(name);
  const facts = pictureFacts(assetId);
  if (!facts) throw new Error(`There is no picture ${name}`);
  const { width, height } = facts;
  return { kind: 'image', assetId, name: `${name.split('/').at(-1)}.webp`, width, height };
}

/** A lossy WebP file tells its size in its first frame. */
function sizeOf(bytes: Buffer) {
  const frame = bytes.indexOf(Buffer.from([0x9d, 0x01, 0x2a]));
  return { width: bytes.readUInt16LE(frame + 3) & 0x3fff, height: bytes.readUInt16LE(frame + 5) & 0x3fff };
}
