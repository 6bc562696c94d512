import { gallery } from '../art/gallery';
import { assetBy, isPublic } from '../uploads/storedAssets';
import { pictureName } from '../world/pictures';
import type { World } from '../world/World';
import { document, draw } from './draw';

interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

const drawings = new Map<string, Promise<string>>();

/** Drawn whole, once: parts of a drawing that stand outside a frame bring the renderer down. */
function drawingOf(name: string): Promise<string> | null {
  const drawn = gallery[name];
  if (!drawn) return null;
  const { svg, width, height } = drawn;
  const drawing =
    drawings.get(name) ??
    draw(document(width, height, svg())).then(
      (image) => `data:image/png;base64,${image.asPng().toString('base64')}`,
    );
  drawings.set(name, drawing);
  return drawing;
}

function photoOf(world: World, key: string): string | null {
  const photo = assetBy(world, key);
  if (!photo || !isPublic(photo) || !/^image\/(jpeg|png)$/.test(photo.mimeType)) return null;
  return `data:${photo.mimeType};base64,${Buffer.from(photo.bytes()).toString('base64')}`;
}

/** The first of these pictures that can be drawn, filling a frame. */
export async function artIn(
  world: World,
  keys: (string | null)[],
  { x, y, width, height }: Frame,
): Promise<string | null> {
  for (const key of keys) {
    const href = key && ((await drawingOf(pictureName(key) ?? '')) ?? photoOf(world, key));
    if (href)
      return `<image x="${x}" y="${y}" width="${width}" height="${height}" preserveAspectRatio="xMidYMid slice" href="${href}"/>`;
  }
  return null;
}
