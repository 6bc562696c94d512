/*
 * Checks how requested sizes become queries, and when a larger picture is reused.
 */
import { resetVariants, sizedQuery } from './imageSizes';

test('one picture is fetched once for every smaller place of its shape', () => {
  const ask = (width?: number, height?: number) => sizedQuery('/a', width, height);
  // The order matters: 256 reuses 512, 1024 replaces it, 512 by 256 is another shape and leaves
  // 1024 remembered for the last.
  const given = [ask(512, 512), ask(256, 256), ask(1024, 1024), ask(512, 256), ask(500, 500)];
  expect(given).toEqual(
    [
      [512, 512],
      [512, 512],
      [1024, 1024],
      [512, 256],
      [1024, 1024],
    ].map(([w, h]) => `w=${w}&h=${h}&fit=cover&fmt=webp`),
  );
  resetVariants();
  expect(ask(100)).toBe('w=128&fit=cover&fmt=webp');
  expect(sizedQuery('/b', 3000)).toBe('w=2048&fit=cover&fmt=webp');
  expect(sizedQuery('/c')).toBe('');
});
