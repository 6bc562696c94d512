import { box, circle, ellipse, path, shaded, soft } from './svg';

export const PRODUCT = 720;

const GREEN = '#1f9d63';
const DEEP = '#157a4b';
const WHITE = '#ffffff';

/** One thing in front of a plain wall, with its shadow on the floor. */
const shot = (wall: [string, string], shadowWidth: number, parts: string[]) =>
  [
    shaded(wall, (fill) => box(0, 0, PRODUCT, PRODUCT, { fill })),
    soft(14, ellipse(360, 612, shadowWidth, 16, { fill: '#1a2420', opacity: 0.25 })),
    ...parts,
  ].join('');

const stroke = (d: string, colour: string, strokeWidth: number) =>
  path(d, { fill: 'none', stroke: colour, strokeWidth, strokeLinecap: 'round' });

/** The club's sign: the sun over two waves. */
const sign = (x: number, y: number, colour: string) => [
  path(`M${x - 26} ${y}a26 26 0 0 1 52 0Z`, { fill: '#ffd166' }),
  ...[14, 32].map((dy) => stroke(`M${x - 44} ${y + dy}q11 -10 22 0t22 0t22 0t22 0`, colour, 7)),
];

export const tShirt = () =>
  shot(['#fdf3e3', '#f4dfc0'], 170, [
    shaded([GREEN, DEEP], (fill) =>
      path('M290 135Q360 180 430 135L515 165L612 290L535 342L492 292V578H228V292L185 342L108 290L205 165Z', {
        fill,
      }),
    ),
    stroke('M292 138Q360 212 428 138', '#0f5f39', 13),
    ...sign(360, 310, WHITE),
  ]);

export const bottle = () =>
  shot(['#e3f1fb', '#c3ddf0'], 105, [
    stroke('M330 128V104a30 30 0 0 1 60 0V128', DEEP, 13),
    shaded(
      ['#8e9aa6', '#f3f6f9 30%', '#b9c3cd 65%', '#7d8894'],
      (fill) =>
        path(
          'M322 170H398V192Q452 220 452 280V576Q452 606 422 606H298Q268 606 268 576V280Q268 220 322 192Z',
          { fill },
        ),
      { angle: 0 },
    ),
    box(312, 122, 96, 56, { rx: 14, fill: GREEN }),
    ...sign(360, 400, DEEP),
  ]);

export const torch = () =>
  shot(['#e9e6fb', '#cdc7ee'], 190, [
    ellipse(360, 330, 225, 105, { fill: 'none', stroke: '#27303f', strokeWidth: 58 }),
    ellipse(360, 330, 225, 105, {
      fill: 'none',
      stroke: '#f28c3a',
      strokeWidth: 9,
      strokeDasharray: '22 16',
    }),
    box(245, 345, 230, 170, { rx: 50, fill: '#171c26' }),
    box(330, 331, 60, 22, { rx: 9, fill: '#f28c3a' }),
    soft(26, circle(360, 430, 88, { fill: '#fff3b0', opacity: 0.55 })),
    circle(360, 430, 60, { fill: '#c9d0da' }),
    shaded([WHITE, '#ffe27a'], (fill) => circle(360, 430, 48, { fill }), { round: true }),
  ]);

export const cap = () =>
  shot(['#fde9e4', '#f6cdc4'], 200, [
    circle(360, 186, 16, { fill: DEEP }),
    shaded([WHITE, '#e4e9ee'], (fill) => path('M175 430Q165 195 360 190Q555 195 545 430Z', { fill })),
    stroke('M360 192Q255 230 245 410M360 192Q465 230 475 410', '#d2d9e0', 4),
    shaded([GREEN, DEEP], (fill) =>
      path('M175 420Q360 365 545 420Q590 480 580 535Q360 455 140 535Q130 480 175 420Z', { fill }),
    ),
    ...sign(360, 305, DEEP),
  ]);

export const kurtaOnItsOwn = () => [
  shaded(['#3a4f9c', '#232f6b'], (fill) =>
    path(
      'M312 100Q360 136 408 100L478 126L560 340L506 360L462 250L492 590H228L258 250L214 360L160 340L242 126Z',
      { fill },
    ),
  ),
  stroke('M314 104Q360 152 406 104M360 130V262', '#f4e3c3', 8),
  stroke('M238 556H482', '#f4e3c3', 8),
  ...[320, 380, 440, 500].flatMap((y, row) =>
    [0, 1, 2].map((i) => circle(296 + i * 54 + (row % 2) * 20, y, 7, { fill: '#dfe6ff' })),
  ),
];

export const kurta = () => shot(['#fdeef0', '#f3d5d9'], 150, kurtaOnItsOwn());
