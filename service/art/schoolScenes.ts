import { written } from './handwriting';
import { HEIGHT, WIDTH } from './nature';
import { lying, pencil, table } from './onTable';
import { at, box, circle, dice, ellipse, line, path, shaded, soft } from './svg';

export const blackboard = () => {
  const roll = dice(5);
  const dust = Array.from({ length: 14 }, () =>
    ellipse(roll(100, 1100), roll(100, 700), roll(80, 220), roll(14, 40), {
      fill: '#ffffff',
      opacity: 0.035,
    }),
  );
  return [
    shaded(['#c98d55', '#8d5a31'], (fill) => box(0, 0, WIDTH, HEIGHT, { fill })),
    shaded(['#2f5a4a', '#1e4236'], (fill) => box(46, 46, 1108, 730, { rx: 10, fill }), { angle: 40 }),
    soft(10, dust),
    written('2', 290, 330, 210, '#fdfbf2', -3),
    written('30', 420, 230, 90, '#fdfbf2', -3, 15),
    written('?', 612, 340, 230, '#ffd166', 5),
    written('3', 800, 330, 210, '#fdfbf2', 2),
    written('20', 930, 226, 90, '#fdfbf2', 2, 15),
    written('8', 300, 570, 110, '#9fd8ff'),
    written('10', 384, 516, 50, '#9fd8ff', 0, 16),
    written('9', 810, 570, 110, '#9fd8ff'),
    written('10', 894, 516, 50, '#9fd8ff', 0, 16),
    path('M320 462Q312 478 316 496M830 462Q836 478 832 496', {
      stroke: '#9fd8ff',
      strokeWidth: 7,
      fill: 'none',
      strokeLinecap: 'round',
      strokeDasharray: '2 15',
    }),
    path('M760 646Q850 672 940 642', {
      stroke: '#ff9b85',
      strokeWidth: 9,
      fill: 'none',
      strokeLinecap: 'round',
    }),
    box(46, 776, 1108, 34, { fill: '#a86f3f' }),
    box(46, 776, 1108, 8, { fill: '#d9a06a' }),
    ...[
      ['#fdfbf2', 250, 0],
      ['#ffd166', 350, 6],
      ['#9fd8ff', 462, -4],
    ].map(([fill, x, turn]) =>
      at(Number(x), 768, box(-38, -15, 76, 18, { rx: 8, fill: String(fill) }), 1, Number(turn)),
    ),
    at(900, 770, [
      box(-90, -48, 180, 50, { rx: 8, fill: '#3b3f5c' }),
      box(-90, -18, 180, 20, { rx: 5, fill: '#e9e4d4' }),
    ]),
  ].join('');
};

export const notebook = () =>
  [
    table(['#e9a25f', '#bf6f3c'], '#8d4a24'),
    at(
      590,
      450,
      [
        lying((fill) => box(-390, -380, 780, 790, { rx: 14, fill }), '#fdfcf6', [
          ...Array.from({ length: 16 }, (_, i) => box(-390, -300 + i * 44, 780, 2, { fill: '#b9d3ea' })),
          box(-300, -380, 3, 790, { fill: '#f0a3a3' }),
          ...Array.from({ length: 9 }, (_, i) => circle(-352, -320 + i * 84, 12, { fill: '#c98048' })),
          written('4', -236, -286, 66, '#28407a'),
          path('M-190 170L250 170L-40 -110Z', {
            fill: '#e8f1ff',
            stroke: '#28407a',
            strokeWidth: 6,
            strokeLinejoin: 'round',
          }),
          written('5', -160, 10, 58, '#c2413b'),
          written('4', 140, 6, 58, '#c2413b'),
          written('10', 20, 216, 58, '#c2413b'),
          written('5+4<10', 0, 320, 70, '#1f8a5b'),
          written('✗', 268, 316, 80, '#c2413b', 0, 13),
        ]),
      ],
      1,
      -4,
    ),
    pencil(1010, 560, -62, '#f6b93b'),
    at(
      1060,
      210,
      lying((fill) => box(-66, -38, 132, 76, { rx: 12, fill }), '#f3f5f8', [
        path('M-66 -26Q-66 -38 -54 -38H-8V38H-54Q-66 38 -66 26Z', { fill: '#4a78d6' }),
      ]),
      1,
      18,
    ),
  ].join('');

export const geometry = () => {
  const tile = (x: number, y: number, fill: string, inside: string[]) =>
    at(x, y, [
      soft(9, box(-150, -140, 300, 300, { rx: 26, fill: '#1a1440', opacity: 0.18 })),
      box(-154, -154, 308, 308, { rx: 26, fill }),
      ...inside,
    ]);
  const ink = '#2b2360';
  const ring = circle(0, 0, 104, { fill: '#ffffff', stroke: ink, strokeWidth: 7 });
  return [
    shaded(['#efe9ff', '#dcd2ff'], (fill) => box(0, 0, WIDTH, HEIGHT, { fill }), { angle: 45 }),
    tile(240, 250, '#ffd9c7', [
      ring,
      path('M-104 0H104L-30 -99Z', {
        fill: '#ff8e6b',
        opacity: 0.85,
        stroke: ink,
        strokeWidth: 6,
        strokeLinejoin: 'round',
      }),
    ]),
    tile(600, 250, '#c9f0e4', [
      ring,
      path('M0 0L-74 73L74 73Z', { fill: '#35b597', opacity: 0.85 }),
      line(
        [
          [0, 0],
          [-74, 73],
          [0, -104],
          [74, 73],
          [0, 0],
        ],
        ink,
        6,
      ),
      circle(0, 0, 7, { fill: ink }),
    ]),
    tile(960, 250, '#ffe9a8', [
      ring,
      line(
        [
          [104, -140],
          [104, 140],
        ],
        ink,
        7,
      ),
      line(
        [
          [0, 0],
          [104, 0],
        ],
        '#e0762b',
        8,
      ),
      path('M82 0V-22H104', { fill: 'none', stroke: ink, strokeWidth: 5 }),
    ]),
    tile(240, 630, '#cfe3ff', [
      ring,
      path('M-90 -52L60 -85L96 40L-50 91Z', {
        fill: '#5b8def',
        opacity: 0.8,
        stroke: ink,
        strokeWidth: 6,
        strokeLinejoin: 'round',
      }),
    ]),
    tile(600, 630, '#ffd3e4', [
      ring,
      line(
        [
          [-92, 48],
          [92, 48],
        ],
        ink,
        7,
      ),
      line(
        [
          [0, 0],
          [0, 48],
        ],
        '#e8447a',
        8,
      ),
      circle(-46, 48, 9, { fill: '#e8447a' }),
      circle(46, 48, 9, { fill: '#e8447a' }),
      circle(0, 0, 7, { fill: ink }),
    ]),
    tile(960, 630, '#e2d6ff', [
      path('M0 0V-104A104 104 0 0 1 90 52Z', { fill: '#7c5cff' }),
      circle(0, 0, 104, { fill: 'none', stroke: ink, strokeWidth: 7 }),
      line(
        [
          [0, -104],
          [0, 0],
          [90, 52],
        ],
        ink,
        6,
      ),
    ]),
  ].join('');
};
