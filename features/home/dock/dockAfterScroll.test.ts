import { dockAfterScroll, NOT_MEASURED } from './dockAfterScroll';

test.each([
  ['before the row is measured', { lastY: 500, rowY: NOT_MEASURED, shown: false }, 400, false],
  ['up by six', { lastY: 306, rowY: 100, shown: false }, 300, false],
  ['up by seven', { lastY: 307, rowY: 100, shown: false }, 300, true],
  ['down by six', { lastY: 300, rowY: 100, shown: true }, 306, true],
  ['down by seven', { lastY: 300, rowY: 100, shown: true }, 307, false],
  ['one point below the row', { lastY: 200, rowY: 100, shown: true }, 101, true],
])('%s', (_, state, y, shown) => expect(dockAfterScroll(state, y).shown).toBe(shown));

test('back at the row it goes at once', () =>
  expect(dockAfterScroll({ lastY: 200, rowY: 100, shown: true }, 100)).toEqual({
    shown: false,
    duration: 0,
  }));
