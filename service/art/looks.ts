/*
 * Builds one string of SVG for an outfit laid flat: backdrop, blurred shadow, kurta, two sandals
 * and a tote. SVG paints in document order, so the shadow has to stay ahead of the kurta in the
 * list.
 */
import { kurtaOnItsOwn } from './products';
import { at, box, circle, ellipse, line, path, shaded, soft } from './svg';

export const LOOK = { width: 800, height: 1000 };

const TAN = '#b9763f';

/**
 * One shape serves both feet: x moves it along the row at y 850, and turns of -8 and 8 tilt the
 * pair opposite ways.
 */
const sandal = (x: number, turn: number) =>
  at(
    x,
    850,
    [
      path('M0 -92C44 -92 44 -30 32 10S40 92 0 92S-30 40 -32 10S-44 -92 0 -92Z', {
        fill: '#e2b583',
        stroke: TAN,
        strokeWidth: 5,
      }),
      line(
        [
          [-32, 4],
          [0, -52],
          [32, 4],
        ],
        '#7c4520',
        13,
      ),
      circle(0, -52, 10, { fill: '#d4a017' }),
    ],
    1,
    turn,
  );

const tote = at(640, 730, [
  path('M-48 -70C-48 -170 48 -170 48 -70', { fill: 'none', stroke: TAN, strokeWidth: 11 }),
  path('M-92 -74H92L106 120H-106Z', { fill: '#e9cf9b' }),
  ...[-20, 10, 40].map((y) =>
    line(
      [
        [-94, y],
        [94, y],
      ],
      y === 10 ? '#232f6b' : '#c2410c',
      9,
    ),
  ),
]);

/** An outfit laid out on the floor. */
export const indigoLook = () =>
  [
    shaded(['#fbeee4', '#f0d6c6'], (fill) => box(0, 0, LOOK.width, LOOK.height, { fill })),
    soft(24, ellipse(330, 430, 190, 290, { fill: '#5a3520', opacity: 0.16 })),
    at(-120, -50, kurtaOnItsOwn(), 1.24),
    sandal(270, -8),
    sandal(370, 8),
    tote,
  ].join('');
