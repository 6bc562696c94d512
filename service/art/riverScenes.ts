import { birds, HEIGHT, mist, reeds, ridge, sky, sun, temple, tree, water, WIDTH } from './nature';
import { runners } from './runner';
import { at, box, circle, curve, dice, ellipse, group, path, shaded, soft } from './svg';

const dawn = () =>
  [
    sky(['#2c3472', '#7a5aa6 30%', '#f08a7d 58%', '#ffc98a 74%', '#ffe6b8']),
    sun(770, 470, 58, '#fff1cf', '#ffb765'),
    ridge(4, 470, 110, ['#8d73b8', '#e39a9a'], 7, 560),
    ridge(9, 505, 70, ['#5f4f92', '#b3728f'], 9, 560),
    at(250, 552, temple('#37306a'), 1),
    at(372, 552, temple('#423775'), 0.62),
    at(140, 552, temple('#423775'), 0.5),
    ridge(13, 548, 26, ['#2f2b60', '#3b3269'], 12, 560),
  ].join('');

export const riverSunrise = () =>
  [
    dawn(),
    birds(
      [
        [520, 230],
        [566, 208],
        [604, 238],
        [470, 262],
      ],
      '#3b3269',
    ),
    water(556, dawn(), ['#4b3d7e66', '#2b2a5ecc'], '#ffe2b0'),
    soft(
      14,
      shaded(['#fff1cfcc', '#ffd08a11'], (fill) => path('M735 552H805L850 900H690Z', { fill })),
    ),
    reeds(3, HEIGHT + 20, '#1d1b45', 46, -20, 330),
    reeds(5, HEIGHT + 20, '#1d1b45', 24, 1000, 1220),
  ].join('');

const mistyBank = (seed: number, y: number, size: number, colour: string) => {
  const roll = dice(seed);
  return Array.from({ length: 13 }, (_, i) =>
    tree(i * 100 + roll(-30, 30), y + roll(0, 14), size * roll(0.8, 1.3), colour, i + seed),
  ).join('');
};

export const runnersMist = () =>
  [
    sky(['#b9dcd8', '#e6efe2 45%', '#fbeed2']),
    sun(930, 250, 46, '#fffaf0', '#ffe9b8'),
    mistyBank(2, 420, 1.5, '#a9cfc6'),
    mist(330, 130, '#f7f3e4', 'cc'),
    mistyBank(8, 560, 1.7, '#86bab0'),
    mist(470, 130, '#f4f1e0', '99'),
    ridge(5, 560, 20, ['#8fbd9c', '#6ea37f'], 6),
    path('M-20 760Q420 610 1220 640V900H-20Z', { fill: '#e9d3a8' }),
    path('M-20 820Q480 690 1220 730V900H-20Z', { fill: '#dfc294' }),
    runners(190, 770, 6, 1.45),
    mist(600, 120, '#fffaf0', '55'),
    reeds(11, HEIGHT + 30, '#4f8a6b', 60),
  ].join('');

const arches = (colour: string, deck: string) =>
  group([
    path(
      `M-20 470H1220V640H-20Z ${[60, 300, 540, 780, 1020].map((x) => `M${x} 640V590A80 80 0 0 1 ${x + 160} 590V640Z`).join('')}`,
      { fill: colour, fillRule: 'evenodd' },
    ),
    box(-20, 452, 1240, 22, { fill: deck }),
    ...Array.from({ length: 41 }, (_, i) => box(i * 30 - 6, 424, 8, 30, { fill: deck })),
    box(-20, 416, 1240, 10, { fill: deck }),
  ]);

const evening = () =>
  [
    sky(['#1b3f74', '#3b7fa0 22%', '#f0a27a 42%', '#ffd79a 54%', '#ffdca0']),
    ridge(21, 470, 120, ['#2a6d86', '#5f9a95'], 8, 640),
    ridge(17, 540, 60, ['#1f5a6e', '#3b7d7d'], 10, 640),
    mistyBank(4, 640, 1.1, '#184d5c'),
    arches('#7b4a3a', '#5d3429'),
  ].join('');

export const riverBridge = () =>
  [
    evening(),
    birds(
      [
        [820, 180],
        [862, 160],
        [790, 214],
      ],
      '#0f3550',
    ),
    water(640, evening(), ['#1a5a6f77', '#0d3a55dd'], '#ffe0ac', 12),
  ].join('');

export const runnersBridge = () => {
  const scene = [
    sky(['#5ab0d6', '#bfe3e6 52%', '#fff0cf']),
    sun(260, 210, 44, '#fffdf4', '#fff0b8'),
    ridge(31, 460, 130, ['#7fb9c4', '#a7d1c6'], 7, 640),
    mistyBank(6, 600, 1.2, '#5b9d8d'),
  ].join('');
  return [
    scene,
    runners(240, 452, 6, 0.98, 130),
    arches('#d98e5f', '#b86a41'),
    water(640, scene + arches('#d98e5f', '#b86a41'), ['#4d9fb488', '#226f8edd'], '#ffffff', 14),
  ].join('');
};

export const ghatLamps = () => {
  const night = [
    sky(['#0a1034', '#1b2560 45%', '#47407f']),
    ...stars(),
    circle(920, 170, 44, { fill: '#fdf3d0' }),
    soft(26, circle(920, 170, 70, { fill: '#fdf3d0', opacity: 0.35 })),
    at(230, 470, temple('#141a45'), 1.25),
    at(420, 470, temple('#1a2150'), 0.8),
    at(1010, 470, temple('#1a2150'), 0.9),
    ...[0, 1, 2, 3, 4].map((step) =>
      box(0, 462 + step * 20, WIDTH, 21, {
        fill: ['#2b2c63', '#262758', '#21224e', '#1c1d45', '#17183c'][step]!,
      }),
    ),
    ...windows(),
  ].join('');
  return [night, water(560, night, ['#101544aa', '#080b2aee'], '#ffcf7a', 16), ...lamps()].join('');
};

const stars = () => {
  const roll = dice(99);
  return Array.from({ length: 90 }, () =>
    circle(roll(0, WIDTH), roll(0, 340), roll(0.6, 2.2), { fill: '#ffffff', opacity: roll(0.3, 0.9) }),
  );
};

const windows = () => {
  const roll = dice(41);
  return Array.from({ length: 22 }, () => {
    const x = roll(20, WIDTH - 20);
    const y = 466 + Math.floor(roll(0, 5)) * 20;
    return soft(4, circle(x, y, 9, { fill: '#ffb347', opacity: 0.5 })) + circle(x, y, 3, { fill: '#fff1c4' });
  });
};

const lamps = () => {
  const roll = dice(77);
  return Array.from({ length: 17 }, (_, i) => {
    const depth = (i + 1) / 17;
    const size = 0.35 + depth * 1.1;
    return at(
      roll(40, WIDTH - 40),
      600 + depth * 260,
      [
        soft(16, circle(0, -16, 62, { fill: '#ffae42', opacity: 0.4 })),
        ellipse(0, 22, 38, 7, { fill: '#ffcf7a', opacity: 0.5 }),
        path('M-34 0Q-24 24 0 24Q24 24 34 0Q18 10 0 10Q-18 10 -34 0Z', { fill: '#b5522d' }),
        ellipse(0, 2, 32, 8, { fill: '#e98a4b' }),
        path('M0 -38Q16 -14 0 0Q-16 -14 0 -38Z', { fill: '#ffd873' }),
        path('M0 -24Q8 -10 0 -2Q-8 -10 0 -24Z', { fill: '#fffbe6' }),
      ],
      size,
    );
  });
};

export const parkTrack = () => {
  const lanes = Array.from({ length: 7 }, (_, i) => {
    const far = 560 + (i - 3) * 26;
    const near = 600 + (i - 3) * 330;
    return path(
      curve([
        [far, 470],
        [near, 920],
      ])
        .replace('C', 'L')
        .split('L')[0] + `L${near} 920`,
      { stroke: '#ffffff', strokeWidth: 5, opacity: 0.85, fill: 'none' },
    );
  });
  return [
    sky(['#4aa3df', '#a5d8ef 40%', '#fdf2d8 58%']),
    sun(900, 200, 42, '#fffef6', '#fff3c4'),
    ridge(51, 420, 60, ['#7ec2a2', '#5fa985'], 9),
    mistyBank(3, 480, 1.3, '#3f8f6c'),
    path('M0 476H1200V900H0Z', { fill: '#62b06f' }),
    path('M470 470H650L1900 920H-700Z', { fill: '#d9573f' }),
    ...lanes,
    runners(420, 720, 3, 1.7, 150),
  ].join('');
};
