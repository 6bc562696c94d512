/*
 * Draws four money scenes as strings of SVG, each filling the WIDTH by HEIGHT canvas. Every scene
 * is a list of layers joined into one string, and what comes later in the list covers what came
 * before. Three of them scatter their details with a dice of fixed seed, while the report is
 * placed entirely by hand. Since the random values are taken call by call, adding, removing or
 * moving a roll changes the details drawn after it.
 */
import { HEIGHT, WIDTH } from './nature';
import { lying, pencil, table } from './onTable';
import { at, box, circle, curve, dice, ellipse, group, path, shaded, soft, words } from './svg';

export const marketChart = () => {
  const roll = dice(14);
  // This is a y position, not an amount: SVG y grows downwards, so a smaller number is a higher
  // price.
  let price = 560;
  const candles = Array.from({ length: 34 }, (_, i) => {
    const open = price;
    // Up to i 24 the step runs from about -48 to 30, which mostly climbs the picture; from i 25 it
    // runs from about -22 to 56, which mostly sinks. A roll of -20 on the first candle takes 560
    // to 536, a rise.
    price += roll(-44, 34) - (i > 24 ? -22 : 4);
    const up = price < open;
    // Candles sit 32 apart from x 70 to 1126. The faint bars at the bottom start at 60 + i * 32
    // and are 20 wide, like the candle bodies, so both formulas must change together.
    const x = 70 + i * 32;
    const fill = up ? '#2ed3a0' : '#ff6a78';
    // The price kept here is the close, which the trend line needs later. The markup is built now,
    // so its two rolls fall between this candle's price step and the next one's. A body is at
    // least 6 tall, so a candle that barely moves still shows.
    return {
      x,
      price,
      svg:
        box(x - 2, Math.min(open, price) - roll(8, 40), 4, Math.abs(open - price) + roll(30, 80), { fill }) +
        box(x - 10, Math.min(open, price), 20, Math.max(6, Math.abs(open - price)), { rx: 4, fill }),
    };
  });
  // Candles 0, 3, 6 and so on to 33 give 12 points, with both the first and the last candle among
  // them. The glow beneath closes with V900H70Z, so its left edge is upright only while the first
  // point has x 70.
  const trend = candles.filter((_, i) => i % 3 === 0).map(({ x, price: y }): [number, number] => [x, y]);
  // The bottom bars take their rolls after all the candles are done, so changing them leaves the
  // prices alone. They start between y 770 and 860 and are 130 tall, so they reach the lower edge
  // or run past it.
  return [
    shaded(['#101b3d', '#1b2f5e'], (fill) => box(0, 0, WIDTH, HEIGHT, { fill }), { angle: 60 }),
    ...Array.from({ length: 8 }, (_, i) =>
      box(0, 120 + i * 94, WIDTH, 1.5, { fill: '#ffffff', opacity: 0.09 }),
    ),
    shaded(['#ffc85744', '#ffc85700'], (fill) => path(`${curve(trend)}V900H70Z`, { fill })),
    ...candles.map(({ svg }) => svg),
    soft(10, path(curve(trend), { fill: 'none', stroke: '#ffc857', strokeWidth: 12, opacity: 0.55 })),
    path(curve(trend), { fill: 'none', stroke: '#ffd987', strokeWidth: 6, strokeLinecap: 'round' }),
    ...Array.from({ length: 34 }, (_, i) =>
      box(60 + i * 32, 880 - roll(20, 110), 20, 130, { fill: '#7f9be0', opacity: 0.3, rx: 3 }),
    ),
  ].join('');
};

/**
 * The darker ellipse, 8 lower, shows as the coin's thickness. A pile has to be built from the
 * bottom up, 17 at a time, so that each coin covers the one below: five coins go from y 724 to
 * 656.
 */
const coin = (x: number, y: number, turn = 0) =>
  at(
    x,
    y,
    [
      ellipse(0, 8, 46, 15, { fill: '#a86a12' }),
      ellipse(0, 0, 46, 15, { fill: '#f5bd3d' }),
      ellipse(0, 0, 34, 10, { fill: 'none', stroke: '#fbe08c', strokeWidth: 4 }),
    ],
    1,
    turn,
  );

export const savings = () => {
  const roll = dice(23);
  // The jar's outline is painted twice, as pale glass before the coins and as a white stroke after
  // them, which puts the coins inside; keep the two paths the same. The 62 coins lie in rows of
  // six, 24 apart, so the last is in row 10 at y -260, under the clip's top at -300. The clip's id
  // must match the url(#jar) on the group.
  return [
    shaded(['#ffe7c2', '#fff6e4 60%', '#f8d9a8'], (fill) => box(0, 0, WIDTH, HEIGHT, { fill })),
    soft(40, path('M0 0H520L1200 700V900H900L0 200Z', { fill: '#ffffff', opacity: 0.6 })),
    shaded(['#d89a5c', '#b3713a'], (fill) => box(0, 690, WIDTH, 210, { fill })),
    ellipse(640, 730, 330, 34, { fill: '#6b3d17', opacity: 0.28 }),
    ...[0, 1, 2, 3, 4].map((i) => coin(300, 724 - i * 17)),
    ...[0, 1, 2].map((i) => coin(196, 740 - i * 17)),
    coin(980, 742, -4),
    at(640, 720, [
      path('M-6 -420Q-30 -520 6 -610', {
        stroke: '#3c8f4e',
        strokeWidth: 13,
        fill: 'none',
        strokeLinecap: 'round',
      }),
      path('M2 -600Q-120 -640 -134 -548Q-60 -516 2 -600Z', { fill: '#57b368' }),
      path('M4 -610Q60 -730 154 -676Q128 -582 4 -610Z', { fill: '#6cc67a' }),
      path('M-14 -510Q74 -570 122 -504Q66 -446 -14 -510Z', { fill: '#48a35a' }),
      path('M-160 -400Q-196 -370 -196 -320V-40Q-196 0 -150 0H150Q196 0 196 -40V-320Q196 -370 160 -400Z', {
        fill: '#d7eef2',
        opacity: 0.55,
      }),
      `<clipPath id="jar">${path('M-182 -300H182V-40Q182 -12 150 -12H-150Q-182 -12 -182 -40Z', {})}</clipPath>`,
      group(
        Array.from({ length: 62 }, (_, i) =>
          coin(roll(-150, 150), -20 - Math.floor(i / 6) * 24, roll(-16, 16)),
        ),
        { clipPath: 'url(#jar)' },
      ),
      path('M-160 -400Q-196 -370 -196 -320V-40Q-196 0 -150 0H150Q196 0 196 -40V-320Q196 -370 160 -400Z', {
        fill: 'none',
        stroke: '#ffffff',
        strokeWidth: 7,
        opacity: 0.9,
      }),
      box(-166, -430, 332, 36, { rx: 14, fill: '#c9e4ea', opacity: 0.9 }),
      path('M-160 -330Q-168 -180 -160 -60', {
        stroke: '#ffffff',
        strokeWidth: 15,
        strokeLinecap: 'round',
        fill: 'none',
        opacity: 0.8,
      }),
    ]),
  ].join('');
};

/**
 * The sheet's contents are placed around its middle, and the tilt of -5 turns them along with it.
 * The pie's hole is a circle in the paper's own colour, so it must follow the fill given to the
 * sheet. Bars start at 170 - height, so they all end at y 170: the one of 310 starts at -140.
 */
export const report = () =>
  [
    table(['#37475f', '#202c41'], '#16202f'),
    at(
      520,
      460,
      [
        lying(
          (fill) =>
            path('M-430 -300Q-210 -340 0 -296Q210 -340 430 -300V300Q210 262 0 304Q-210 262 -430 300Z', {
              fill,
            }),
          '#fbfaf5',
          [
            path('M0 -296V304', { stroke: '#d5d0c2', strokeWidth: 5 }),
            ...[0, 1, 2, 3, 4, 5].map((i) =>
              box(-380, 40 + i * 32, i === 5 ? 170 : 320, 10, { rx: 5, fill: '#cfd3da' }),
            ),
            words('Where the money went', -380, -220, 30, {
              fill: '#27344d',
              fontFamily: 'Noto Sans, sans-serif',
              fontWeight: 700,
            }),
            at(-220, -80, [
              path('M0 0V-92A92 92 0 0 1 88 28Z', { fill: '#f5a623' }),
              path('M0 0L88 28A92 92 0 0 1 -70 60Z', { fill: '#2a9d8f' }),
              path('M0 0L-70 60A92 92 0 0 1 0 -92Z', { fill: '#e76f51' }),
              circle(0, 0, 42, { fill: '#fbfaf5' }),
            ]),
            ...[90, 120, 150, 200, 250, 310].map((height, i) =>
              box(70 + i * 56, 170 - height, 36, height, { rx: 7, fill: i === 5 ? '#f5a623' : '#8fb3d9' }),
            ),
            box(56, 176, 340, 5, { fill: '#9aa3b2' }),
            ...[0, 1].map((i) => box(70, 204 + i * 30, i ? 190 : 300, 10, { rx: 5, fill: '#cfd3da' })),
          ],
        ),
      ],
      1,
      -5,
    ),
    at(1030, 300, [
      lying((fill) => circle(0, 0, 124, { fill }), '#d9dee6', [
        circle(0, 0, 104, { fill: '#b8c0cc' }),
        circle(0, 0, 92, { fill: '#e9edf2' }),
        path('M-70 -50A88 88 0 0 1 20 -84', {
          stroke: '#ffffff',
          strokeWidth: 14,
          strokeLinecap: 'round',
          fill: 'none',
        }),
      ]),
    ]),
    pencil(1000, 680, -38, '#e76f51'),
  ].join('');

export const routeMap = () => {
  // The pins repeat the first and last points, and the white stops repeat the third and fifth, so
  // moving any of these means changing the numbers below as well.
  const route: [number, number][] = [
    [210, 690],
    [330, 560],
    [470, 520],
    [590, 420],
    [720, 400],
    [860, 300],
    [990, 250],
  ];
  const roll = dice(8);
  // The tip of the drop is at 0,0, so x and y name the spot on the map and not the middle of the
  // pin.
  const pin = (x: number, y: number, fill: string, size = 1) =>
    at(
      x,
      y,
      [
        ellipse(0, 0, 20, 7, { fill: '#24443a', opacity: 0.35 }),
        path('M0 0Q-46 -58 -46 -88A46 46 0 0 1 46 -88Q46 -58 0 0Z', { fill }),
        circle(0, -88, 19, { fill: '#ffffff' }),
      ],
      size,
    );
  // Roads come after the river so that they cross over it, and the route comes after the roads.
  // The route is stroked twice, 30 wide in white and 17 in orange, leaving a white edge of 6.5 on
  // each side. Odd trees go to the upper left park and even ones to the lower right.
  return [
    box(0, 0, WIDTH, HEIGHT, { fill: '#f3efe2' }),
    ...Array.from({ length: 13 }, () =>
      path(`M${roll(-50, 1100)} ${roll(-50, 820)}h${roll(120, 260)}v${roll(90, 190)}h-${roll(120, 240)}Z`, {
        fill: '#e9e3d1',
      }),
    ),
    path('M-20 60Q200 20 330 160T240 420L-20 470Z', { fill: '#cfe6b8' }),
    path('M1220 520Q980 560 900 690T700 920H1220Z', { fill: '#cfe6b8' }),
    ...Array.from({ length: 24 }, (_, i) =>
      circle(i % 2 ? roll(20, 260) : roll(930, 1180), i % 2 ? roll(100, 400) : roll(650, 880), roll(10, 21), {
        fill: '#9ccb84',
      }),
    ),
    path('M-40 860Q220 760 380 650T760 520T1240 320', { stroke: '#8fd0e8', strokeWidth: 120, fill: 'none' }),
    path('M-40 860Q220 760 380 650T760 520T1240 320', { stroke: '#b4e2f2', strokeWidth: 74, fill: 'none' }),
    ...['M500 -20L560 920', 'M-20 300L1220 130', 'M930 -20L860 920', 'M-20 560L520 470'].map((d) =>
      path(d, { stroke: '#ffffff', strokeWidth: 26, fill: 'none' }),
    ),
    path(curve(route), { stroke: '#ffffff', strokeWidth: 30, fill: 'none', strokeLinecap: 'round' }),
    path(curve(route), { stroke: '#f2643d', strokeWidth: 17, fill: 'none', strokeLinecap: 'round' }),
    ...[
      [470, 520],
      [720, 400],
    ].map(([x, y]) => circle(x!, y!, 19, { fill: '#ffffff', stroke: '#2382a6', strokeWidth: 9 })),
    pin(210, 690, '#1f8a5b', 1.3),
    pin(990, 250, '#d93a5e', 1.3),
  ].join('');
};
