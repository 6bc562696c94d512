import { revealStep } from './useRevealFocusedInput';
import { losesEnd } from './useStickToEnd';

const scroller = { x: 0, y: 100, width: 390, height: 600 };
const field = (y: number, x = 16) => ({ x, y, width: 300, height: 50 });

test.each([
  ['above the keyboard', field(300), 0],
  ['under the keyboard', field(500), 174],
  ['under it, near the top of a short page', { ...field(130), height: 400 }, 6],
  ['beside the scroller', field(500, 400), 0],
  ['above the scroller', field(50), 0],
])('a field %s', (_, box, step) => expect(Math.max(0, revealStep(box, scroller, 400))).toBe(step));

test.each([
  ['40 from its end', { y: 360, height: 600, content: 1000 }, 300, true],
  ['60 from its end', { y: 340, height: 600, content: 1000 }, 300, false],
  ['not laid out yet', { y: 0, height: 0, content: 0 }, 300, false],
  ['as high as before', { y: 400, height: 600, content: 1000 }, 600, false],
  ['short', { y: 0, height: 600, content: 200 }, 300, false],
])('a list %s', (_, place, next, sticks) => expect(losesEnd(place, next)).toBe(sticks));
