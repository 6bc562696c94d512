/*
 * Checks which place menuPlace picks around an article, with window and menu sizes fixed.
 */
import { menuPlace } from './menuPlace';

const window = { width: 1280, height: 800 };
const menu = { width: 320, height: 200 };

// First row: 700 + 38 = 738. Second: beside would start at 1278, past the limit of 944, so it goes
// under, at 320 + 8.
test.each([
  ['beside a message', { x: 500, y: 300 }, { left: 400, right: 700, top: 280, bottom: 340 }, { left: 738 }],
  [
    'under a card as wide as its page, where it was pressed',
    { x: 1200, y: 300 },
    { left: 400, right: 1240, top: 100, bottom: 320 },
    { left: 912, top: 328 },
  ],
])('a menu opens %s', (_, press, article, place) =>
  expect(menuPlace({ ...press, article }, menu, window)).toMatchObject(place),
);
