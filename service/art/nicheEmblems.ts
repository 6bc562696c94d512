/*
 * Draws four emblems, each a coloured ground with simple white and gold shapes on top, joined into
 * one SVG string. The ground comes first because it would cover anything before it.
 */
import { ground } from './emblems';
import { at, circle, ellipse, line, path } from './svg';

const WHITE = '#ffffff';
const GOLD = '#ffd166';

const spark = (x: number, y: number, scale: number, fill: string) =>
  at(x, y, path('M0 -50Q8 -8 50 0Q8 8 0 50Q-8 8 -50 0Q-8 -8 0 -50Z', { fill }), scale);

export const promptlyEmblem = () =>
  [
    ground(['#3bb4f2', '#1560b8']),
    path(
      'M150 130H362Q412 130 412 180V300Q412 350 362 350H240L164 412V350H150Q100 350 100 300V180Q100 130 150 130Z',
      { fill: WHITE },
    ),
    spark(240, 246, 1.4, '#1877cf'),
    spark(326, 196, 0.6, '#f2a93b'),
  ].join('');

/**
 * Two arcs between the same ends make the crescent. The ends are about 241 apart, so the inner
 * radius of 122 is barely over half of that.
 */
export const taaraEmblem = () =>
  [
    ground(['#4b3aa8', '#1b1248']),
    path('M270 108A150 150 0 1 0 398 312A122 122 0 0 1 270 108Z', { fill: GOLD }),
    spark(346, 196, 0.9, WHITE),
    spark(404, 130, 0.4, WHITE),
  ].join('');

/**
 * Toes shrink and drop along the row: radii go 15, 13.2, 11.4, 9.6 and heights -76, -73.6, -66.4,
 * -54.4.
 */
const foot = [
  ellipse(0, 20, 44, 70, { fill: WHITE }),
  ...[-36, -10, 14, 35].map((x, i) => circle(x, -76 + i * i * 2.4, 15 - i * 1.8, { fill: GOLD })),
];

export const nanheEmblem = () =>
  [ground(['#35c9bd', '#0d7f86']), at(186, 300, foot, 1.1, -12), at(326, 220, foot, 1.1, 12)].join('');

/**
 * The loose thread starts at 316,331, where the sixth strand ends (166 + 5 * 33).
 */
export const dhaagaEmblem = () =>
  [
    ground(['#f77fae', '#b8246a']),
    line(
      [
        [176, 130],
        [336, 130],
      ],
      WHITE,
      36,
    ),
    line(
      [
        [176, 382],
        [336, 382],
      ],
      WHITE,
      36,
    ),
    ...[0, 1, 2, 3, 4, 5].map((i) =>
      line(
        [
          [196, 182 + i * 33],
          [316, 166 + i * 33],
        ],
        GOLD,
        26,
      ),
    ),
    path('M316 331Q420 320 404 250T440 170', {
      fill: 'none',
      stroke: GOLD,
      strokeWidth: 10,
      strokeLinecap: 'round',
    }),
  ].join('');
