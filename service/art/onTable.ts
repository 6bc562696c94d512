/*
 * Provides a tabletop and things to lay on it, as SVG seen from above. Objects bring their own
 * blurred shadow, painted before the object itself.
 */
import { HEIGHT, WIDTH } from './nature';
import { at, box, dice, group, path, shaded, soft } from './svg';

/** A table seen from above, with planks and light from the left. */
export const table = (colours: [string, string], seam: string) =>
  [
    shaded(colours, (fill) => box(0, 0, WIDTH, HEIGHT, { fill }), { angle: 25 }),
    ...[180, 400, 610, 790].map((y) =>
      path(`M0 ${y}Q600 ${y - 10} 1200 ${y + 4}`, {
        stroke: seam,
        strokeWidth: 3,
        fill: 'none',
        opacity: 0.5,
      }),
    ),
  ].join('');

/**
 * The outline is passed as a function of its fill, so the same shape can be drawn dark here and
 * again in its real colour.
 */
const shadow = (shape: string, dx = 14, dy = 20) =>
  soft(12, group(shape, { transform: `translate(${dx} ${dy})`, opacity: 0.28 }));

/** Something that lies on the table. */
export const lying = (outline: (fill: string) => string, fill: string, inside: string[] = []) =>
  [shadow(outline('#1a0f08')), outline(fill), ...inside].join('');

/**
 * Odd ones fall on the left and even ones on the right, leaving the middle free. This returns a
 * list of 16, not a joined string.
 */
export const petals = (seed: number, leaf: string, petal: string) => {
  const roll = dice(seed);
  return Array.from({ length: 16 }, (_, i) =>
    at(
      i % 2 ? roll(30, 190) : roll(1010, 1170),
      roll(40, 860),
      path('M0 -17Q15 0 0 17Q-15 0 0 -17Z', { fill: i % 3 ? petal : leaf }),
      roll(0.9, 1.6),
      roll(0, 360),
    ),
  );
};

/**
 * The point 0,0 is inside the body: the tip reaches 206 and the rubber starts at -240.
 */
export const pencil = (x: number, y: number, turn: number, colour: string) =>
  at(
    x,
    y,
    [
      soft(8, box(-216, 8, 440, 30, { fill: '#1a0f08', opacity: 0.3 })),
      box(-190, -14, 330, 28, { fill: colour }),
      box(-190, -5, 330, 10, { fill: '#ffffff', opacity: 0.22 }),
      path('M140 -14L206 0L140 14Z', { fill: '#f1cfa0' }),
      path('M184 -5L206 0L184 5Z', { fill: '#2b2b33' }),
      box(-212, -14, 24, 28, { fill: '#c9ced6' }),
      box(-240, -14, 30, 28, { rx: 9, fill: '#f08aa0' }),
    ],
    1,
    turn,
  );
