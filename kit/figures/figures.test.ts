import { curve, pointsOf } from './curve';
import { ringRest } from './ringRest';
import { splitLeft } from './splitLeft';
import { nameFit } from '../people/nameFit';

const HOUR = 3_600_000;

test.each([
  [26 * HOUR + 239_000, ['d', 'h', 'm'], { d: 1, h: 2, m: 3, s: 0 }],
  [26 * HOUR + 239_000, ['h', 'm'], { d: 0, h: 26, m: 3, s: 0 }],
  [-1, ['d', 's'], { d: 0, h: 0, m: 0, s: 0 }],
] as const)('%p ms in %p', (left, units, parts) =>
  expect(splitLeft(1000 + left, 1000, units)).toEqual(parts),
);

test.each([
  [[0, 10], 100, 0, 'M0.0 58.0 L100.0 6.0 L100 64 L0 64 Z'],
  [[0, 10], 200, 6, 'M6.0 58.0 L194.0 6.0 L194 64 L6 64 Z'],
  [[3, 3, 3], 100, 0, 'M0.0 58.0 L50.0 58.0 L100.0 58.0 L100 64 L0 64 Z'],
])('the area under %p', (values, width, side, area) =>
  expect(curve(pointsOf(values, width, 64, side), 64).area).toBe(area),
);

test('a ring paints what is left, from where the done part ends up to 12 o’clock', () => {
  expect(ringRest(1, 64)).toBeNull();
  expect(ringRest(0, 64)?.shape).toContain('<circle');
  expect(ringRest(0.25, 64)?.shape).toBe('<path d="M61.50 32.00 A29.5 29.5 0 1 1 32 2.5"');
  expect(ringRest(0.6, 64)?.shape).toContain(' 0 0 1 ');
});

test.each([
  ['a'.repeat(26), 17, { style: null, lines: 2 }],
  [` ${'a'.repeat(27)} `, 17, { style: { fontSize: 15, lineHeight: 19 }, lines: 3 }],
  ['a'.repeat(45), 17, { style: { fontSize: 14, lineHeight: 18 }, lines: 3 }],
  ['a'.repeat(30), 15, { style: null, lines: 3 }],
])('the name %p at size %p', (name, size, fit) => expect(nameFit(name, size, 22)).toEqual(fit));
