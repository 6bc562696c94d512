/** The ring's sizes: the disc inside and the font size of its label. */
export const RINGS = {
  52: { inner: 42, label: 12.5 },
  56: { inner: 46, label: 14 },
  64: { inner: 52, label: 14 },
  80: { inner: 66, label: 17 },
  84: { inner: 68, label: 17 },
  88: { inner: 74, label: 14 },
} as const;
export type RingSize = keyof typeof RINGS;

/** The part of a ring that is still to do, as SVG: it ends at 12 o'clock. Nothing is left at 1. */
export function ringRest(share: number, size: RingSize) {
  if (share >= 1) return null;
  const thickness = (size - RINGS[size].inner) / 2;
  const centre = size / 2;
  const radius = centre - thickness / 2 + 0.5;
  const stroke = thickness + 1;
  if (share <= 0) return { stroke, shape: `<circle cx="${centre}" cy="${centre}" r="${radius}"` };
  const angle = 2 * Math.PI * share;
  const x = (centre + radius * Math.sin(angle)).toFixed(2);
  const y = (centre - radius * Math.cos(angle)).toFixed(2);
  const arc = `A${radius} ${radius} 0 ${share < 0.5 ? 1 : 0} 1 ${centre} ${centre - radius}`;
  return { stroke, shape: `<path d="M${x} ${y} ${arc}"` };
}
