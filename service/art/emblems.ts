/*
 * Builds the square emblems and wide covers of the demo communities as strings of SVG markup. Each
 * drawing is a list of shapes joined back to front, so moving an entry changes what covers what.
 * Emblems start from ground, which fills the square; the covers either draw straight in cover
 * pixels or, for the riverside, cut a band out of a larger scene.
 */
import { written } from './handwriting';
import { birds, reeds, ridge, sky, sun, temple, water } from './nature';
import { runners } from './runner';
import { at, box, circle, curve, dice, group, line, path, shaded, soft } from './svg';

/**
 * Many coordinates below are written out for a square of 512. A new value would resize the ground
 * and the picture's frame but leave those shapes where they are.
 */
export const EMBLEM = 512;
/**
 * The chalk and ledger covers place their shapes for 1600 by 800; only band rescales itself from
 * this width.
 */
export const COVER = { width: 1600, height: 800 };

/**
 * Must come first in an emblem, because it paints the full square. The callback gets the fill that
 * shaded provides for the given colours.
 */
export const ground = (colours: string[]) =>
  shaded(colours, (fill) => box(0, 0, EMBLEM, EMBLEM, { fill }), { angle: 50 });

/**
 * The three waves share one outline, each 66 lower than the last: their middle lines lie at 272,
 * 338 and 404. The first curve bends up and every T mirrors the bend before it, which gives the
 * swell. Each shape closes at y 540, below the edge at 512, so no gap shows underneath, and each
 * later wave covers the foot of the one before.
 */
export const riversideEmblem = () =>
  [
    ground(['#2cc487', '#0f7f6a']),
    circle(256, 214, 92, { fill: '#ffe08a' }),
    ...[0, 1, 2].map((i) =>
      path(
        `M-20 ${272 + i * 66}Q64 ${228 + i * 66} 148 ${272 + i * 66}T316 ${272 + i * 66}T484 ${272 + i * 66}T652 ${272 + i * 66}V540H-20Z`,
        {
          fill: ['#ffffff', '#8fe3cf', '#0c5f5a'][i],
        },
      ),
    ),
  ].join('');

export const chalkEmblem = () =>
  [
    ground(['#8a5cf6', '#4c2aa8']),
    soft(20, circle(150, 130, 120, { fill: '#ffffff', opacity: 0.16 })),
    written('√x', 250, 262, 250, '#ffffff', 0, 12),
    at(392, 410, box(-46, -15, 92, 30, { rx: 13, fill: '#ffd166' }), 1, -32),
  ].join('');

/**
 * The bars share a base at y 352, since each height is 352 minus its top: tops 316, 262 and 206
 * give heights 36, 90 and 146. The last path is the arrow head and has to follow the end of the
 * line if that moves.
 */
export const ledgerEmblem = () =>
  [
    ground(['#f2a93b', '#b4600f']),
    soft(14, path('M136 122H392V414H136Z', { fill: '#5d2c05', opacity: 0.4 })),
    path('M128 112Q128 88 152 88H372Q396 88 396 112V400H152Q128 400 128 376Z', { fill: '#fff9ec' }),
    path('M128 376Q128 400 152 400H396V424H152Q128 424 128 376Z', { fill: '#e0c9a0' }),
    ...[316, 262, 206].map((y, i) =>
      box(176 + i * 62, y, 40, 352 - y, { rx: 8, fill: ['#f2a93b', '#e07b2a', '#1f8a6b'][i] }),
    ),
    line(
      [
        [180, 250],
        [252, 196],
        [310, 158],
        [352, 130],
      ],
      '#1f3b57',
      13,
    ),
    path('M324 122L362 118L356 158', {
      fill: 'none',
      stroke: '#1f3b57',
      strokeWidth: 13,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    }),
  ].join('');

/** Scenes are drawn 1200 wide; a cover shows a band of one. */
const band = (parts: string, top: number) =>
  group(parts, { transform: `scale(${COVER.width / 1200}) translate(0 ${-top})` });

export const riversideCover = () => {
  // Kept as one string because it is used twice: drawn as the scene itself and passed to water.
  const morning = [
    sky(['#6cc3c9', '#bfe8d4 34%', '#fff1c9 56%', '#ffe0a0']),
    sun(860, 430, 62, '#fffbe8', '#ffe08a'),
    ridge(12, 470, 130, ['#6fb8ae', '#a6d3b4'], 7, 600),
    ridge(33, 520, 70, ['#3f9584', '#6cb493'], 9, 600),
    at(210, 560, temple('#2c7a70'), 0.9),
    at(316, 560, temple('#358679'), 0.55),
    ridge(44, 562, 22, ['#23695f', '#2c7a66'], 11, 600),
  ].join('');
  // The band starts at y 220 of the scene. It is moved up first and then scaled by 1600 / 1200, so
  // scene heights 220 to 820 fill the 800 pixels of the cover; anything outside is cut off.
  return band(
    [
      morning,
      birds(
        [
          [560, 250],
          [604, 230],
          [640, 262],
        ],
        '#23695f',
      ),
      water(590, morning, ['#4fa99f66', '#1c6f6ecc'], '#fff6d6', 22),
      path('M-20 780Q500 700 1220 760V900H-20Z', { fill: '#e6c48d' }),
      runners(360, 778, 6, 0.95, 128),
      reeds(9, 860, '#1d5a50', 40, -20, 280),
    ].join(''),
    220,
  );
};

export const chalkCover = () => {
  const roll = dice(31);
  const signs = ['√x', '2+3', '7', '9', 'x', '5<8', '3', '10', '✓', '4', '?', '6', '8', '+'];
  // Lays 28 signs in four rows of seven, with a random shift, size and tilt. Sign 9 sits in column
  // 2 of row 1, around x 574 and y 310, and writes `4`. The opacity cycles through 0.35, 0.57 and
  // 0.79. A new entry in signs needs its characters in the table of handwriting.ts.
  return [
    shaded(['#5b35c2', '#2f1c7a'], (fill) => box(0, 0, COVER.width, COVER.height, { fill }), { angle: 30 }),
    soft(
      60,
      circle(330, 160, 300, { fill: '#ff8fb8', opacity: 0.32 }) +
        circle(1380, 700, 340, { fill: '#5fc9ff', opacity: 0.3 }),
    ),
    ...Array.from({ length: 28 }, (_, i) =>
      written(
        signs[i % signs.length]!,
        110 + (i % 7) * 232 + roll(-40, 40),
        120 + Math.floor(i / 7) * 190 + roll(-30, 30),
        roll(60, 130),
        ['#ffffff', '#ffd166', '#9fd8ff', '#ffb3cb'][i % 4]!,
        roll(-16, 16),
      ),
    ).map((sign, i) => group(sign, { opacity: 0.35 + (i % 3) * 0.22 })),
  ].join('');
};

export const ledgerCover = () => {
  const roll = dice(64);
  // A row of 22 towers, 78 apart, from x -20 to 1618, so it runs past both sides. `from` is the
  // ground line and each tower goes 300 below it, which takes even the row at 640 beyond the lower
  // edge at 800. Rows drawn later stand in front.
  const towers = (from: number, fill: string, low: number, high: number) =>
    Array.from({ length: 22 }, (_, i) => {
      const height = roll(low, high);
      return box(i * 78 - 20, from - height, roll(52, 76), height + 300, { fill });
    });
  // Points of the price line in cover pixels; a smaller y is higher. It is drawn twice, first wide
  // and blurred as a glow, then thin on top.
  const rise: [number, number][] = [
    [0, 600],
    [200, 560],
    [380, 580],
    [600, 470],
    [800, 500],
    [1040, 340],
    [1240, 370],
    [1600, 180],
  ];
  return [
    shaded(['#3b2a5c', '#a3486a 38%', '#f2935a 68%', '#ffd591'], (fill) =>
      box(0, 0, COVER.width, COVER.height, { fill }),
    ),
    soft(30, circle(1180, 470, 150, { fill: '#fff0c4', opacity: 0.8 })),
    circle(1180, 470, 84, { fill: '#fff3d0' }),
    ...towers(640, '#b45f63', 60, 260),
    ...towers(700, '#713c5c', 40, 250),
    ...towers(800, '#35234f', 30, 210),
    ...Array.from({ length: 120 }, () =>
      box(roll(0, 1600), roll(640, 790), 8, 10, { fill: '#ffd98a', opacity: roll(0.25, 0.9) }),
    ),
    soft(10, path(curve(rise), { fill: 'none', stroke: '#fff3d0', strokeWidth: 15, opacity: 0.6 })),
    path(curve(rise), { fill: 'none', stroke: '#fffaf0', strokeWidth: 7, strokeLinecap: 'round' }),
  ].join('');
};

export const tadkaEmblem = () =>
  [
    ground(['#ff9a4d', '#d9501e']),
    soft(14, circle(262, 290, 150, { fill: '#5d1f05', opacity: 0.35 })),
    circle(256, 270, 150, { fill: '#2e2a33' }),
    circle(256, 270, 122, { fill: '#f6b93b' }),
    circle(226, 244, 20, { fill: '#c2271f' }),
    ...[
      [200, 300, 30],
      [300, 230, -40],
      [290, 320, 80],
      [240, 350, 10],
    ].map(([x, y, turn]) =>
      at(x!, y!, path('M0 -30Q22 0 0 30Q-22 0 0 -30Z', { fill: '#3f9b57' }), 1.1, turn),
    ),
    line(
      [
        [382, 200],
        [478, 104],
      ],
      '#2e2a33',
      34,
    ),
  ].join('');

/**
 * The two lines of the cross share the centre (176, 258), so they have to be moved together.
 */
export const respawnEmblem = () =>
  [
    ground(['#7c4dff', '#2a1070']),
    soft(24, circle(256, 256, 130, { fill: '#5fe0ff', opacity: 0.4 })),
    path(
      'M140 190H372Q440 190 452 280Q464 372 412 372Q376 372 344 316H168Q136 372 100 372Q48 372 60 280Q72 190 140 190Z',
      {
        fill: '#ffffff',
      },
    ),
    line(
      [
        [176, 226],
        [176, 290],
      ],
      '#4c2aa8',
      20,
    ),
    line(
      [
        [144, 258],
        [208, 258],
      ],
      '#4c2aa8',
      20,
    ),
    circle(322, 278, 14, { fill: '#ff5e7a' }),
    circle(362, 240, 14, { fill: '#22c6a8' }),
  ].join('');
