/*
 * Checks the way of a tag from a press on the frame to what is posted.
 */
import { lookTagOf, newTag } from './lookDraft';
import { photoFrame } from './photoFrame';

// For 1080 by 2400 the photo is 0.45 and the frame 0.6, so 0.45 / 0.6 = 0.75 of the height shows
// and 0.125 is cut off at the top.
test.each([
  [1080, 2400, 0.6, { x: 0, y: 0.125 }],
  [3000, 1000, 1.5, { x: 0.25, y: 0 }],
  [1000, 1000, 1, { x: 0, y: 0 }],
  [null, null, 0.8, { x: 0, y: 0 }],
])('the corner of the frame around a photo of %s by %s', (width, height, aspect, corner) => {
  const frame = photoFrame({ width, height });
  // Slightly outside, to show that it is clamped to the edge.
  const point = frame.toPhoto({ x: -0.01, y: 0 });
  expect(frame.aspect).toBe(aspect);
  expect(lookTagOf(newTag(point))).toMatchObject(corner);
  expect(frame.toFrame(point)).toEqual({ x: 0, y: 0 });
});

test.each([
  ['₹1,299.50', 129_950],
  ['0', undefined],
  ['', undefined],
  ['1.2.3', undefined],
])('a price typed as "%s"', (price, pricePaise) => {
  const tag = lookTagOf({ ...newTag({ x: 1, y: 1 }), price, url: ' shop.in/a ' });
  expect(tag).toEqual({ x: 1, y: 1, product: '', url: 'https://shop.in/a', pricePaise });
});
