/** The widths and heights that the server cuts pictures to, in device pixels. */
const RUNGS = [128, 192, 256, 384, 512, 768, 1024, 1280, 1536, 2048];
const LARGEST = 2048;
const MOST_REMEMBERED = 4000;

interface Variant {
  w?: number;
  h?: number;
}

const remembered = new Map<string, Variant>();

/** The smallest size on offer that is large enough. */
export const snap = (size: number) => RUNGS.find((rung) => rung >= size) ?? LARGEST;

function sameShape(a: Variant, b: Variant) {
  if (a.w && a.h && b.w && b.h) return a.w * b.h === a.h * b.w;
  return !a.w === !b.w && !a.h === !b.h;
}

/**
 * A picture that was fetched large is used again where it is shown small, so that it is fetched once; another
 * shape of it is another picture.
 */
export function variantFor(url: string, width?: number | null, height?: number | null): Variant {
  const wanted: Variant = { ...(width && { w: snap(width) }), ...(height && { h: snap(height) }) };
  const held = remembered.get(url);
  if (held && !sameShape(held, wanted)) return wanted;
  if (held && (held.w ?? 0) >= (wanted.w ?? 0) && (held.h ?? 0) >= (wanted.h ?? 0)) return held;
  if (!held && remembered.size >= MOST_REMEMBERED) remembered.clear();
  remembered.set(url, wanted);
  return wanted;
}

/** The query that asks the server for a picture of this size; empty when no size is known. */
export function sizedQuery(url: string, width?: number | null, height?: number | null): string {
  if (!width && !height) return '';
  const { w, h } = variantFor(url, width, height);
  return [w && `w=${w}`, h && `h=${h}`, 'fit=cover', 'fmt=webp'].filter(Boolean).join('&');
}

export const resetVariants = () => remembered.clear();
