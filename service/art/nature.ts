/*
 * Supplies the canvas size and the landscape pieces that scenes are put together from, each
 * returned as SVG markup. Sky, ridges, mist and water are placed by their height on the canvas,
 * while trees, birds and reeds also take positions across it. Pieces with scattered details take a
 * seed, so a caller varies them by changing that number. Water needs the markup above it finished
 * first, because it draws that again as a reflection.
 */
import { at, box, circle, curve, dice, ellipse, group, path, shaded, soft } from './svg';

export const WIDTH = 1200;
export const HEIGHT = 900;

export const sky = (colours: string[]) => shaded(colours, (fill) => box(0, 0, WIDTH, HEIGHT, { fill }));

/**
 * Two alpha digits are added to the glow, so it must be a six-digit hex colour. The halo is five
 * times the radius of the disc.
 */
export const sun = (x: number, y: number, r: number, colour: string, glow: string) =>
  shaded([`${glow}cc`, `${glow}44 45%`, `${glow}00`], (fill) => circle(x, y, r * 5, { fill }), {
    round: true,
  }) + circle(x, y, r, { fill: colour });

/** A ridge across the whole picture. `rough` 0 is a gentle hill, 1 a mountain. */
export function ridge(
  seed: number,
  y: number,
  height: number,
  colours: string[],
  steps = 9,
  bottom = HEIGHT,
) {
  const roll = dice(seed);
  // One point more than steps makes the ridge reach both edges: 9 steps give 10 points about 133
  // apart. Peaks only rise from y, so y 600 with height 100 stays between 500 and 600.
  const points = Array.from({ length: steps + 1 }, (_, i): [number, number] => [
    (WIDTH / steps) * i,
    Math.round(y - roll(0, height)),
  ]);
  return shaded(colours, (fill) => path(curve(points, `V${bottom}H0Z`), { fill }));
}

export const mist = (y: number, height: number, colour = '#ffffff', strength = 'aa') =>
  shaded([`${colour}00`, `${colour}${strength}`, `${colour}00`], (fill) =>
    box(0, y, WIDTH, height, { fill }),
  );

/** Still water: what is drawn above it, upside down and dimmer, under bright ripples. */
export function water(y: number, above: string, colours: string[], light: string, seed = 7) {
  const roll = dice(seed);
  // Ripples grow wider and thicker further down, as if nearer: a depth of 0.5 gives radii of 125
  // and 2.7.
  const ripples = Array.from({ length: 46 }, () => {
    const depth = roll() ** 1.6;
    const width = 30 + depth * 190;
    return ellipse(roll(0, WIDTH), y + 8 + depth * (HEIGHT - y), width, 1 + depth * 3.4, {
      fill: light,
      opacity: 0.1 + roll(0, 0.22),
    });
  });
  // The flip sends a height h to 2 * y - h, so with the waterline at 600 something at 500 lands at
  // 700. The clip hides whatever falls above the waterline. Its id holds the seed, so two waters
  // in one picture need different seeds.
  return [
    `<clipPath id="water${seed}">${box(0, y, WIDTH, HEIGHT - y, {})}</clipPath>`,
    group(
      [
        soft(3, group(above, { transform: `translate(0 ${y * 2}) scale(1 -1)` })),
        shaded(colours, (fill) => box(0, y, WIDTH, HEIGHT - y, { fill })),
        ...ripples,
      ],
      { clipPath: `url(#water${seed})` },
    ),
  ].join('');
}

export function tree(x: number, y: number, size: number, colour: string, seed = 1) {
  const roll = dice(seed * 31 + 5);
  // Nine leaves at 0.7 radians apart stop at 5.6, just short of a full turn.
  const leaves = Array.from({ length: 9 }, (_, i) =>
    circle(Math.cos(i * 0.7) * roll(10, 42), -92 + Math.sin(i * 0.7) * roll(6, 34), roll(24, 40), {
      fill: colour,
    }),
  );
  return at(x, y, [path('M-5 0L-3 -80H3L6 0Z', { fill: colour }), ...leaves], size);
}

export const birds = (places: [number, number][], colour: string) =>
  group(
    places.map(([x, y], i) =>
      path(`M${x - 13} ${y - 5}Q${x - 6} ${y - 9} ${x} ${y}Q${x + 6} ${y - 9} ${x + 13} ${y - 5}`, {
        fill: 'none',
        stroke: colour,
        strokeWidth: 3 - (i % 2),
        strokeLinecap: 'round',
      }),
    ),
  );

export const reeds = (seed: number, y: number, colour: string, count = 60, from = 0, to = WIDTH) => {
  const roll = dice(seed);
  return group(
    Array.from({ length: count }, () => {
      const x = roll(from, to);
      const height = roll(60, 190);
      const lean = roll(-36, 36);
      // The control point is straight above the root, so a reed leaves the ground upright and
      // bends towards its tip.
      return path(`M${x} ${y}Q${x} ${y - height * 0.6} ${x + lean} ${y - height}`, {
        fill: 'none',
        stroke: colour,
        strokeWidth: roll(3, 7),
        strokeLinecap: 'round',
      });
    }),
  );
};

/** A temple tower on the river bank, its foot at 0,0. */
export const temple = (colour: string) =>
  group([
    path('M-46 0V-60H46V0Z', { fill: colour }),
    path('M-40 -60Q-34 -150 -8 -196H8Q34 -150 40 -60Z', { fill: colour }),
    path('M-70 0V-40Q-58 -78 -46 -40V0ZM70 0V-40Q58 -78 46 -40V0Z', { fill: colour }),
    circle(0, -202, 9, { fill: colour }),
    path('M0 -210V-244L26 -234L0 -226', { fill: colour, stroke: colour, strokeWidth: 3 }),
  ]);
