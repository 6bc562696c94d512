import { at, circle, ellipse, line, path } from './svg';

export interface Clothes {
  skin: string;
  hair: string;
  top: string;
  legs: string;
  shoes?: string;
  long?: boolean;
}

type Point = [number, number];

/** Two moments of a stride; arms and legs bend at elbow and knee. */
const STRIDES: { arms: [Point[], Point[]]; legs: [Point[], Point[]] }[] = [
  {
    arms: [
      [
        [0, -150],
        [-34, -118],
        [-14, -88],
      ],
      [
        [4, -150],
        [30, -114],
        [58, -132],
      ],
    ],
    legs: [
      [
        [-4, -78],
        [-22, -40],
        [-62, -30],
      ],
      [
        [4, -78],
        [42, -52],
        [38, -4],
      ],
    ],
  },
  {
    arms: [
      [
        [0, -150],
        [22, -116],
        [50, -138],
      ],
      [
        [4, -150],
        [-28, -120],
        [-8, -92],
      ],
    ],
    legs: [
      [
        [-4, -78],
        [34, -48],
        [16, -10],
      ],
      [
        [4, -78],
        [-18, -36],
        [-52, -14],
      ],
    ],
  },
];

/** Someone running to the right, feet near 0,0. */
export function runner({ skin, hair, top, legs, shoes = '#ffffff', long }: Clothes, stride = 0) {
  const { arms, legs: steps } = STRIDES[stride % 2]!;
  const shoe = ([x, y]: Point) =>
    line(
      [
        [x - 3, y + 3],
        [x + 15, y + 3],
      ],
      shoes,
      13,
    );
  const leg = (points: Point[], shade: number) =>
    line([points[0]!, points[1]!], legs, 21, { opacity: shade }) +
    line([points[1]!, points[2]!], skin, 14) +
    shoe(points[2]!);
  return [
    ellipse(4, 12, 62, 7, { fill: '#000000', opacity: 0.16 }),
    line(arms[0], skin, 12),
    leg(steps[0], 0.85),
    leg(steps[1], 1),
    path('M-17 -74Q-22 -120 -12 -160Q4 -172 20 -158Q24 -118 18 -74Z', { fill: top }),
    line([arms[1][0]!, arms[1][1]!], top, 15),
    line([arms[1][1]!, arms[1][2]!], skin, 12),
    line(
      [
        [8, -166],
        [10, -178],
      ],
      skin,
      14,
    ),
    long ? path('M2 -212Q-34 -206 -44 -172Q-26 -176 -8 -186Z', { fill: hair }) : '',
    circle(13, -197, 20, { fill: skin }),
    path('M-8 -194Q-10 -222 14 -221Q34 -220 34 -202Q18 -204 6 -210Q4 -196 -2 -186Z', { fill: hair }),
  ].join('');
}

export const CREW: Clothes[] = [
  { skin: '#a86b42', hair: '#22160f', top: '#f2643d', legs: '#2b3350', long: true },
  { skin: '#c98b5e', hair: '#1c1411', top: '#1fa38a', legs: '#27304a' },
  { skin: '#8d5633', hair: '#161010', top: '#f6b93b', legs: '#3a3f63' },
  { skin: '#b9794d', hair: '#2a1a12', top: '#7c5cff', legs: '#20263c', long: true },
  { skin: '#d49a6c', hair: '#33211a', top: '#ffffff', legs: '#1f6f8b' },
  { skin: '#9c6039', hair: '#b9b4ae', top: '#e8447a', legs: '#2b3350' },
];

/** A row of runners, the nearest last. */
export const runners = (x: number, y: number, count: number, size: number, gap = 120) =>
  Array.from({ length: count }, (_, i) =>
    at(x + i * gap * size, y + (i % 2) * 16 * size, runner(CREW[i % CREW.length]!, i), size),
  ).join('');
