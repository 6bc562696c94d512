/*
 * Draws the hobby scenes, from a game controller to a pair of drums, as strings of SVG markup.
 * Each scene lists its parts back to front, beginning with a wall or table that fills the canvas.
 * Objects are drawn around their own origin and put in place with `at`, so they can be moved or
 * tilted without touching their inner coordinates. Repeated things come from small helpers or from
 * a table of data, as the lines in the editor do.
 */
import { HEIGHT, WIDTH } from './nature';
import { lying, pencil, table } from './onTable';
import { at, box, circle, curve, dice, ellipse, line, path, shaded, soft } from './svg';

/**
 * Covers the whole canvas, so it has to be the first part of a scene. The angle turns the
 * gradient; the drums use 80 instead of the usual 60.
 */
const wall = (colours: string[], angle = 60) =>
  shaded(colours, (fill) => box(0, 0, WIDTH, HEIGHT, { fill }), { angle });

/**
 * A star with four points that reach 50 from its centre, with sides that curve inwards. A scale of
 * 1.5 makes it reach 75.
 */
const spark = (x: number, y: number, scale: number, fill: string) =>
  at(x, y, path('M0 -50Q8 -8 50 0Q8 8 0 50Q-8 8 -50 0Q-8 -8 0 -50Z', { fill }), scale);

/** A controller in the light of the screen. */
export const gamepad = () =>
  [
    wall(['#1a1446', '#4a1d6b', '#0f1030']),
    soft(60, [
      circle(250, 260, 190, { fill: '#ff4fa3', opacity: 0.45 }),
      circle(970, 620, 230, { fill: '#26c6ff', opacity: 0.4 }),
    ]),
    at(600, 470, [
      soft(20, ellipse(0, 230, 380, 46, { fill: '#05051a', opacity: 0.6 })),
      shaded(['#f5f6ff', '#c3c8ea'], (fill) =>
        path(
          'M-230 -170H230Q350 -170 390 -10L430 160Q450 260 360 262Q300 262 240 150H-240Q-300 262 -360 262Q-450 260 -430 160L-390 -10Q-350 -170 -230 -170Z',
          { fill },
        ),
      ),
      box(-262, -56, 110, 36, { rx: 10, fill: '#2b2d52' }),
      box(-225, -93, 36, 110, { rx: 10, fill: '#2b2d52' }),
      ...[
        ['#ff5d73', 208, -94],
        ['#ffd166', 262, -40],
        ['#3ddc97', 208, 14],
        ['#4cc9f0', 154, -40],
      ].map(([fill, x, y]) => circle(Number(x), Number(y), 27, { fill: String(fill) })),
      ...[-104, 104].map(
        (x) => circle(x, 68, 56, { fill: '#2b2d52' }) + circle(x, 62, 38, { fill: '#4a4e80' }),
      ),
      ...[-34, 34].map((x) => box(x - 18, -74, 36, 14, { rx: 7, fill: '#8b90bd' })),
    ]),
  ].join('');

/**
 * One garment on its hook, placed at y 200. The hook starts 46 above that, at y 154, which is on
 * the rail at 150; moving either one alone would leave the clothes floating. `long` is the y of
 * the hem below the origin, so 470 ends at 670 and the longest, 540, at 740, still above the floor
 * at 760. It has to stay well below the sleeves, which reach 130. With the sleeves a garment is
 * 184 wide, and the closest two hang 190 apart, so they don't overlap.
 */
const hanging = (x: number, fill: string, hem: string, long: number) =>
  at(x, 200, [
    path('M0 -46Q26 -46 20 -18Q2 -6 2 14', {
      fill: 'none',
      stroke: '#6b5445',
      strokeWidth: 7,
      strokeLinecap: 'round',
    }),
    path(`M-30 14L-92 58L-66 130L-46 112L-62 ${long}H62L46 112L66 130L92 58L30 14Q0 44 -30 14Z`, { fill }),
    path(`M-61 ${long - 26}H61L62 ${long}H-62Z`, { fill: hem }),
  ]);

/** Clothes on a rail. */
export const rail = () =>
  [
    wall(['#fff1e6', '#f4d3c4']),
    box(0, 760, WIDTH, 140, { fill: '#d9a98c' }),
    line(
      [
        [150, 150],
        [1050, 150],
      ],
      '#8a6a55',
      14,
    ),
    line(
      [
        [180, 150],
        [180, 790],
      ],
      '#8a6a55',
      14,
    ),
    line(
      [
        [1020, 150],
        [1020, 790],
      ],
      '#8a6a55',
      14,
    ),
    hanging(310, '#b23a5b', '#f2c14e', 470),
    hanging(500, '#27497d', '#e9d8a6', 540),
    hanging(700, '#e07a3f', '#7c2d3a', 430),
    hanging(890, '#3f7d63', '#f4e3b2', 510),
  ].join('');

/** A bottle, a jar, a lipstick and a brush. */
export const dressingTable = () =>
  [
    wall(['#ffe3ec', '#f7b9cd']),
    soft(40, circle(600, 330, 300, { fill: '#ffffff', opacity: 0.6 })),
    shaded(['#f2a0bb', '#d9789a'], (fill) => box(0, 650, WIDTH, 250, { fill })),
    soft(12, ellipse(600, 700, 440, 30, { fill: '#8a2f52', opacity: 0.35 })),
    at(330, 690, [
      shaded(['#fff7ef', '#f3d9bf'], (fill) => box(-80, -290, 160, 290, { rx: 26, fill })),
      box(-40, -370, 80, 84, { rx: 12, fill: '#c98b5b' }),
      box(-80, -180, 160, 80, { fill: '#e8b48a' }),
    ]),
    at(560, 690, [
      shaded(['#ffffff', '#ffd7e3'], (fill) => box(-104, -130, 208, 130, { rx: 24, fill })),
      box(-112, -172, 224, 56, { rx: 16, fill: '#b8476f' }),
    ]),
    at(780, 690, [
      box(-44, -150, 88, 150, { rx: 10, fill: '#2d2235' }),
      box(-36, -200, 72, 56, { fill: '#e4b04a' }),
      path('M-30 -200V-300Q30 -330 30 -270V-200Z', { fill: '#d3224f' }),
    ]),
    at(940, 690, [
      box(-13, -240, 26, 240, { rx: 12, fill: '#3a2a45' }),
      box(-20, -290, 40, 60, { rx: 6, fill: '#e4b04a' }),
      path('M-30 -290Q-70 -420 0 -440Q70 -420 30 -290Z', { fill: '#8c5a6d' }),
    ]),
  ].join('');

/** A question, and an answer that is being written. */
export const prompts = () =>
  [
    wall(['#0f5fa8', '#35b6e8']),
    soft(50, circle(900, 240, 220, { fill: '#a8f0ff', opacity: 0.5 })),
    path(
      'M190 190H760Q820 190 820 250V380Q820 440 760 440H340L230 530V440H190Q130 440 130 380V250Q130 190 190 190Z',
      { fill: '#ffffff' },
    ),
    ...[520, 380].map((width, i) => box(200, 262 + i * 62, width, 26, { rx: 13, fill: '#b9d8ee' })),
    path(
      'M440 500H1010Q1070 500 1070 560V690Q1070 750 1010 750H970V840L860 750H440Q380 750 380 690V560Q380 500 440 500Z',
      { fill: '#0b2f5c' },
    ),
    ...[540, 460, 250].map((width, i) =>
      box(450, 556 + i * 52, width, 22, { rx: 11, fill: i === 2 ? '#ffd166' : '#5f9fd6' }),
    ),
    spark(960, 330, 1.5, '#ffffff'),
    spark(1060, 220, 0.8, '#ffd166'),
    spark(1050, 420, 0.5, '#ffffff'),
  ].join('');

/** A phone, earphones and a watch. */
export const gadgets = () =>
  [
    table(['#3c5a68', '#22353f'], '#15232a'),
    at(
      500,
      450,
      lying((fill) => box(-150, -300, 300, 600, { rx: 46, fill }), '#11161d', [
        shaded(['#36d1c4', '#2667c9'], (fill) => box(-132, -282, 264, 564, { rx: 32, fill }), { angle: 50 }),
        circle(0, -252, 11, { fill: '#11161d' }),
        ...[0, 1, 2, 3, 4, 5].map((i) =>
          box(-96 + (i % 3) * 70, 60 + Math.floor(i / 3) * 76, 52, 52, {
            rx: 14,
            fill: '#ffffff',
            opacity: 0.85,
          }),
        ),
      ]),
      1,
      -9,
    ),
    at(
      890,
      300,
      lying((fill) => box(-130, -100, 260, 200, { rx: 80, fill }), '#f3f5f7', [
        line(
          [
            [-118, -18],
            [118, -18],
          ],
          '#c7cdd4',
          5,
        ),
        circle(0, 30, 8, { fill: '#3ddc97' }),
      ]),
      1,
      12,
    ),
    at(
      880,
      650,
      lying((fill) => box(-54, -210, 108, 420, { rx: 30, fill }), '#e8663c', [
        box(-84, -96, 168, 192, { rx: 44, fill: '#11161d' }),
        line(
          [
            [0, -40],
            [0, 8],
            [38, 30],
          ],
          '#ffffff',
          10,
        ),
      ]),
      1,
      68,
    ),
  ].join('');

/**
 * The text in the editor as coloured bars: each row has an indent in steps and then the colour and
 * width of its words. The window ends at y 760 and rows are 58 apart from y 262, so a ninth row
 * would still fit, ending at 750, but a tenth would not. The widest row now ends at x 680, far
 * from the window's right side at 1050.
 */
const CODE: [indent: number, parts: [fill: string, width: number][]][] = [
  [
    0,
    [
      ['#ff8fa3', 90],
      ['#ffd166', 150],
      ['#9fb3d9', 40],
    ],
  ],
  [
    1,
    [
      ['#7ad7f0', 120],
      ['#e8edf7', 210],
    ],
  ],
  [
    1,
    [
      ['#ff8fa3', 70],
      ['#e8edf7', 160],
      ['#8ee6a8', 120],
    ],
  ],
  [
    2,
    [
      ['#ffd166', 190],
      ['#9fb3d9', 90],
    ],
  ],
  [
    2,
    [
      ['#7ad7f0', 80],
      ['#8ee6a8', 240],
    ],
  ],
  [1, [['#9fb3d9', 40]]],
  [
    1,
    [
      ['#ff8fa3', 110],
      ['#e8edf7', 130],
    ],
  ],
  [0, [['#9fb3d9', 40]]],
];

/** A few lines of code. */
export const editor = () =>
  [
    wall(['#20305a', '#0d1730']),
    soft(50, circle(980, 180, 220, { fill: '#3ddc97', opacity: 0.3 })),
    soft(24, box(150, 170, 900, 620, { rx: 30, fill: '#000000', opacity: 0.4 })),
    box(150, 140, 900, 620, { rx: 30, fill: '#17223f' }),
    path('M180 140H1020Q1050 140 1050 170V214H150V170Q150 140 180 140Z', { fill: '#26345a' }),
    ...['#ff6b6b', '#ffd166', '#3ddc97'].map((fill, i) => circle(196 + i * 40, 178, 12, { fill })),
    ...CODE.flatMap(([indent, parts], row) => {
      // The left edge of the next bar, set anew for each row. One step of indent is 60, so a row
      // with indent 2 starts at 340.
      let x = 220 + indent * 60;
      return parts.map(([fill, width]) => {
        // Has to be made before x moves on, as it uses the current position. Rows are placed by
        // their index: row 3 is at 262 + 3 * 58 = 436.
        const drawn = box(x, 262 + row * 58, width, 24, { rx: 12, fill });
        // Leaves 20 between words. The first row has widths 90, 150 and 40, so its bars start at
        // 220, 330 and 500.
        x += width + 20;
        return drawn;
      });
    }),
  ].join('');

/** Paints, brushes and a sheet that was begun. */
export const paints = () =>
  [
    table(['#f1d8b0', '#d9a86b'], '#9a6a35'),
    at(
      430,
      440,
      lying((fill) => box(-290, -330, 580, 660, { rx: 8, fill }), '#fffdf6', [
        path(
          `${curve([
            [-250, 120],
            [-120, 20],
            [20, 90],
            [150, -20],
            [250, 60],
          ])}V280H-250Z`,
          { fill: '#5aa9c9' },
        ),
        path(
          `${curve([
            [-250, 200],
            [-90, 130],
            [80, 190],
            [250, 120],
          ])}V280H-250Z`,
          { fill: '#2f7f7a' },
        ),
        circle(110, -150, 70, { fill: '#f2643d' }),
      ]),
      1,
      -5,
    ),
    at(
      890,
      420,
      lying(
        (fill) =>
          path(
            'M-190 0Q-190 -180 20 -180Q230 -170 220 20Q210 90 130 70Q60 60 70 130Q70 200 -40 190Q-190 170 -190 0Z',
            { fill },
          ),
        '#b97a45',
        [
          ['#e63946', -110, -60],
          ['#f4a261', -20, -120],
          ['#ffd166', 90, -100],
          ['#2a9d8f', 150, -20],
          ['#3a6ea5', -130, 50],
          ['#7b4b94', -60, 120],
        ].map(([fill, x, y]) => circle(Number(x), Number(y), 34, { fill: String(fill) })),
      ),
    ),
    pencil(930, 740, -70, '#e63946'),
    pencil(760, 760, -82, '#3a6ea5'),
  ].join('');

/**
 * A drum standing on y 700, with x as its middle. `width` is half the width of the skin: 165 at x
 * 410 spans 245 to 575. The skin lies `height` above the foot, so 300 puts it at y 400. The sides
 * bulge a little beyond the skin and narrow to 0.8 of it at the foot. Both measures must be
 * positive, because the path writes a minus sign in front of them. The three ellipses come last
 * and hide the upper ends of the lacing.
 */
const drum = (x: number, width: number, height: number, colours: string[]) =>
  at(x, 700, [
    shaded(
      colours,
      (fill) =>
        path(
          `M-${width} -${height}Q-${width * 1.25} -${height / 2} -${width * 0.8} 0H${width * 0.8}Q${width * 1.25} -${height / 2} ${width} -${height}Z`,
          { fill },
        ),
      { angle: 0 },
    ),
    ...Array.from({ length: 7 }, (_, i) => {
      // Spreads seven cords evenly over the front, from -0.9 to 0.9 of the half width, with the
      // fourth in the middle.
      const side = -0.9 + i * 0.3;
      // The factors 1.08 and 0.85 let a cord follow the bulge and the narrower foot. For side 0.6
      // and width 165 its x goes from 99 to about 107 and then 84. If the outline of the body
      // changes, these have to change with it, or the outer cords leave the drum.
      return line(
        [
          [side * width, -height + 10],
          [side * width * 1.08, -height / 2],
          [side * width * 0.85, -12],
        ],
        '#f6e3c0',
        6,
      );
    }),
    ellipse(0, -height, width, width * 0.3, { fill: '#e8cfa4' }),
    ellipse(0, -height, width * 0.86, width * 0.25, { fill: '#fdf3dc' }),
    ellipse(0, -height, width * 0.42, width * 0.12, { fill: '#2a1c1a' }),
  ]);

/** A pair of drums, and what they play. */
export const drums = () => {
  // Shared by the notes below. Each one takes two values from it, first for its size and then for
  // its tilt, so the order of the calls decides which note gets which values.
  const roll = dice(12);
  // Places a note by the lower end of its stem, not by the middle of its head, which sits to the
  // left of that point. One line draws both stem and flag: up 92, then down to the right.
  const note = (x: number, y: number, fill: string) =>
    at(
      x,
      y,
      [
        ellipse(-16, 0, 22, 16, { fill }),
        line(
          [
            [4, 0],
            [4, -92],
            [46, -74],
          ],
          fill,
          9,
        ),
      ],
      roll(0.8, 1.3),
      roll(-12, 12),
    );
  // The floor begins at y 690 and the drums stand at 700, just inside it, with their shadow laid
  // down first. The second drum is drawn over the first where their bulging sides meet.
  return [
    wall(['#6a1f3d', '#d6543f', '#f2a24a'], 80),
    soft(50, circle(600, 300, 280, { fill: '#ffe0a3', opacity: 0.5 })),
    box(0, 690, WIDTH, 210, { fill: '#4b1730' }),
    soft(14, ellipse(600, 716, 430, 34, { fill: '#1d0713', opacity: 0.6 })),
    drum(410, 165, 300, ['#8c4a22', '#5a2b12']),
    drum(780, 190, 260, ['#c8ced8', '#7d8696']),
    note(230, 300, '#ffe9bd'),
    note(590, 220, '#ffffff'),
    note(960, 270, '#ffe9bd'),
    note(1060, 420, '#ffffff'),
  ].join('');
};
