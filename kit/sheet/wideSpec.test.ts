/*
 * Checks how window kind, window width and the caller's choices become a spec, with null for a
 * phone.
 */
import { wideSpecOf } from './wideSpec';

// 650 - 32 = 618 cuts the usual 640. In the last row nothing is chosen for a tablet, so form and
// its 560 apply.
test.each([
  ['phone', 390, 'form', undefined, null],
  ['tablet', 1000, 'menu', 320, { kind: 'menu', width: 320, web: false }],
  ['tablet', 650, 'large', undefined, { kind: 'large', width: 618, web: false }],
  ['column', 700, 'form', 900, { kind: 'form', width: 668, web: false }],
  ['web', 1280, { web: 'menu', tablet: 'drawer' }, undefined, { kind: 'menu', width: 280, web: true }],
  ['tablet', 1280, { web: 'menu' }, { web: 300 }, { kind: 'form', width: 560, web: false }],
] as const)('a sheet on a %s window %p wide', (kind, windowWidth, wide, width, spec) =>
  expect(wideSpecOf(kind, windowWidth, wide, width)).toEqual(spec),
);
