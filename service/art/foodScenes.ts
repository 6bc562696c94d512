/*
 * Draws the food and running scenes as strings of SVG markup: a tea stall, a plate of jalebi and a
 * pair of shoes. Small helpers draw one object around its own origin, and the scenes place copies
 * of it with a position, size and tilt. Parts are listed back to front, so shadows come before
 * what casts them and highlights come last.
 */
import { HEIGHT, WIDTH } from './nature';
import { lying, petals, table } from './onTable';
import { at, box, circle, dice, ellipse, group, line, path, shaded, soft } from './svg';

/**
 * The origin is the middle of the foot, so y is the surface the glass stands on and the shape
 * grows upwards. The tea ends at -104 and the rim is at -130, which leaves the top of the glass
 * empty. The pale streak and the rim come last because they lie over the tea.
 */
const glass = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    [
      ellipse(0, 8, 56, 12, { fill: '#2a1408', opacity: 0.25 }),
      path('M-44 -130H44L34 0Q0 12 -34 0Z', { fill: '#ffffff', opacity: 0.35 }),
      shaded(['#c98549', '#9c5a2b'], (fill) => path('M-40 -104H40L32 -4Q0 6 -32 -4Z', { fill })),
      ellipse(0, -104, 40, 8, { fill: '#dfa36b' }),
      path('M-34 -124L-27 -14', {
        stroke: '#ffffff',
        strokeWidth: 6,
        strokeLinecap: 'round',
        opacity: 0.55,
        fill: 'none',
      }),
      ellipse(0, -130, 44, 8, { fill: 'none', stroke: '#ffffff', strokeWidth: 3, opacity: 0.8 }),
    ],
    size,
  );

/**
 * Three plumes, each an S curve 200 high before scaling: the first half bends 34 to the left and T
 * mirrors it to the right. Here y is the lower end, and the steam rises from it.
 */
const steam = (x: number, y: number, size = 1) =>
  soft(
    7,
    at(
      x,
      y,
      [0, 34, -32].map((dx) =>
        path(`M${dx} 0Q${dx - 34} -50 ${dx} -100T${dx} -200`, {
          stroke: '#ffffff',
          strokeWidth: 15,
          strokeLinecap: 'round',
          fill: 'none',
          opacity: 0.5,
        }),
      ),
      size,
    ),
  );

/**
 * Kettle and glasses stand at y 628, the upper edge of the counter, so these numbers move
 * together. The awning has ten scallops of 122, from x -6 to 1214, a little past both sides. The
 * kettle's steam is drawn before the kettle and passes behind its handle. A glass of size 1.12 has
 * its rim near y 482, and its steam begins 30 above that.
 */
export const teaStop = () =>
  [
    shaded(['#f7a072', '#ffd6a0 46%', '#fff0d2'], (fill) => box(0, 0, WIDTH, HEIGHT, { fill })),
    soft(30, circle(880, 250, 130, { fill: '#fff7df', opacity: 0.9 })),
    soft(
      10,
      group(
        [0, 1, 2, 3, 4, 5].map((i) => ellipse(i * 240, 560, 190, 120, { fill: '#d98b62', opacity: 0.55 })),
      ),
    ),
    path('M-20 60H1220V0H-20Z', { fill: '#a23e48' }),
    ...Array.from({ length: 10 }, (_, i) =>
      path(`M${i * 122 - 6} 56H${i * 122 + 116}V120Q${i * 122 + 55} 172 ${i * 122 - 6} 120Z`, {
        fill: i % 2 ? '#fff3df' : '#c94f55',
      }),
    ),
    shaded(['#8a4b2c', '#5e2f1c'], (fill) => box(0, 640, WIDTH, 260, { fill })),
    box(0, 628, WIDTH, 26, { fill: '#b0683e' }),
    steam(352, 330, 1.1),
    at(360, 628, [
      ellipse(0, 6, 190, 16, { fill: '#2a1408', opacity: 0.3 }),
      shaded(
        ['#f3f4f6', '#9aa3b2 60%', '#6c7686'],
        (fill) => path('M-140 0Q-176 -130 -96 -190H96Q176 -130 140 0Z', { fill }),
        { angle: 0 },
      ),
      path('M134 -70Q230 -96 226 -200L196 -206Q192 -130 146 -128Z', { fill: '#8b95a5' }),
      path('M-92 -188Q-130 -330 0 -330Q130 -330 92 -188', {
        fill: 'none',
        stroke: '#3a2a22',
        strokeWidth: 17,
        strokeLinecap: 'round',
      }),
      ellipse(0, -192, 98, 17, { fill: '#c9d0da' }),
      circle(0, -216, 17, { fill: '#3a2a22' }),
      path('M-100 -150Q-118 -90 -102 -30', {
        stroke: '#ffffff',
        strokeWidth: 13,
        strokeLinecap: 'round',
        fill: 'none',
        opacity: 0.7,
      }),
    ]),
    ...[650, 790, 930, 1070].map((x, i) => steam(x, 452, 0.5 + (i % 2) * 0.1) + glass(x, 628, 1.12)),
  ].join('');

/**
 * A spiral of about 3.4 turns whose radius grows from 12 to about 104, with a sine that makes it
 * uneven by up to 2.5. Point 10 has angle 3.3 and radius 23.8, so it lies near (-23.5, -3.8). One
 * turn takes about 19 points and adds 27 to the radius, just over the outer stroke of 23, so a
 * narrow gap stays between the rings.
 */
const jalebiAt = (x: number, y: number, size: number, turn: number) => {
  const points = Array.from({ length: 66 }, (_, i): [number, number] => {
    const angle = i * 0.33;
    const r = 12 + i * 1.42 + Math.sin(i * 1.7) * 2.5;
    return [Math.cos(angle) * r, Math.sin(angle) * r];
  });
  // The same points are stroked three times, from wide and dark to thin and bright: edge, body and
  // a shifted highlight.
  return at(
    x,
    y,
    [
      line(points, '#b9510f', 23),
      line(points, '#f28a1c', 16),
      line(points, '#ffc766', 4, { opacity: 0.75, transform: 'translate(-2 -3)' }),
    ],
    size,
    turn,
  );
};

/**
 * Each shadow is joined to its own jalebi, so it also falls on those already laid down. The one in
 * the middle is last and largest and therefore lies on top of the pile.
 */
export const jalebi = () =>
  [
    table(['#3f7f86', '#265a66'], '#1d4955'),
    lying((fill) => circle(600, 460, 372, { fill }), '#fbf6ea', [
      circle(600, 460, 322, { fill: '#f2ead8' }),
      circle(600, 460, 372, { fill: 'none', stroke: '#c9902f', strokeWidth: 7 }),
    ]),
    ...(
      [
        [470, 330, 1.15, 0],
        [735, 320, 1.1, 60],
        [840, 505, 1.02, 130],
        [365, 530, 1.05, 200],
        [540, 655, 1.08, 270],
        [715, 640, 1.02, 20],
        [600, 480, 1.22, 100],
      ] as const
    ).map(
      ([x, y, size, turn]) =>
        soft(8, circle(x + 8, y + 14, 100 * size, { fill: '#7a4a12', opacity: 0.22 })) +
        jalebiAt(x, y, size, turn),
    ),
    ...petals(8, '#3f9b57', '#f7c5d0'),
  ].join('');

/**
 * A shoe seen from above, with its toe towards negative y. It returns a list of parts, which the
 * caller places with `at`. The sole comes first and the coloured upper leaves a white border of it
 * showing. Each of the four lace rows is a white line crossed by a grey one that slopes the other
 * way.
 */
const shoe = (colour: string, deep: string) => [
  path('M-70 -218Q-14 -262 50 -218Q84 -90 84 20Q86 190 8 214Q-78 208 -84 40Q-90 -90 -70 -218Z', {
    fill: '#ffffff',
  }),
  shaded(
    [colour, deep],
    (fill) =>
      path('M-56 -200Q-10 -238 40 -202Q66 -90 66 14Q68 168 6 190Q-62 184 -66 40Q-72 -90 -56 -200Z', { fill }),
    { angle: 40 },
  ),
  path('M-34 60Q0 34 36 56L38 184Q4 214 -36 184Z', { fill: '#20263c' }),
  path('M-30 -80Q0 -104 32 -82L36 66Q0 46 -34 68Z', { fill: '#ffffff', opacity: 0.94 }),
  ...[-62, -30, 2, 34].map(
    (y) =>
      line(
        [
          [-40, y + 8],
          [40, y - 4],
        ],
        '#ffffff',
        9,
      ) +
      line(
        [
          [-40, y - 8],
          [40, y + 10],
        ],
        '#dfe4ec',
        8,
      ),
  ),
  path('M-56 -120Q-70 0 -50 110', {
    stroke: '#ffffff',
    strokeWidth: 13,
    fill: 'none',
    opacity: 0.65,
    strokeLinecap: 'round',
  }),
];

/**
 * Scatters 240 grains in two tones, then lays both shadows before both shoes, so neither shadow
 * falls on a shoe. Each shadow is about 28 to the right of its shoe and 30 below it. The two shoes
 * are the same drawing and differ only in place and tilt.
 */
export const runningShoes = () => {
  const roll = dice(3);
  return [
    shaded(['#e6b17e', '#cf8f5c'], (fill) => box(0, 0, WIDTH, HEIGHT, { fill }), { angle: 60 }),
    ...Array.from({ length: 240 }, () =>
      circle(roll(0, WIDTH), roll(0, HEIGHT), roll(2, 9), {
        fill: roll() > 0.5 ? '#f4cfa2' : '#a96f43',
        opacity: 0.5,
      }),
    ),
    soft(18, at(478, 500, ellipse(0, 0, 110, 240, { fill: '#5a2f17', opacity: 0.5 }), 1.35, -10)),
    soft(18, at(772, 470, ellipse(0, 0, 110, 240, { fill: '#5a2f17', opacity: 0.5 }), 1.35, 8)),
    at(450, 470, shoe('#ff6b4a', '#d93a5e'), 1.5, -10),
    at(745, 440, shoe('#ff6b4a', '#d93a5e'), 1.5, 8),
    ...petals(21, '#5f9b4a', '#8fbf5c'),
  ].join('');
};
