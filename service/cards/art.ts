import { gallery } from '../art/gallery';
import { assetBy } from '../uploads/storedAssets';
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
  if (!photo || !/^image\/(jpeg|png)$/.test(photo.mimeType)) return null;
  return `data:${photo.mimeType};base64,${Buffer.from(photo.bytes()).toString('base64')}`;
}

/** A picture of the platform that fills a frame; nothing when it cannot be drawn. */
export async function artIn(
  world: World,
  key: string | null,
  { x, y, width, height }: Frame,
): Promise<string | null> {
  const href = key && ((await drawingOf(pictureName(key) ?? '')) ?? photoOf(world, key));
  if (!href) return null;
  return `<image x="${x}" y="${y}" width="${width}" height="${height}" preserveAspectRatio="xMidYMid slice" href="${href}"/>`;
}
