const steps = [
  [10_000_000, 'Cr'],
  [100_000, 'L'],
  [1000, 'K'],
] as const;

/** A count in a few characters, never more than there is: 950, 1.2K, 48K, 1.5L. */
export function compactCount(count: number) {
  const [size, sign] = steps.find(([from]) => count >= from) ?? [1, ''];
  const parts = count / size;
  return `${parts < 10 && sign ? Math.floor(parts * 10) / 10 : Math.floor(parts)}${sign}`;
}
