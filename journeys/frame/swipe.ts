import type { CDPSession } from 'playwright-core';

let fingers = 0;

/** A finger that moves sideways over the page: another one each time, or the browser adds moves of the last one. */
export async function swipe(touch: CDPSession, from: number, to: number, y = 400) {
  const id = (fingers += 1);
  const at = (x: number) => [{ x, y, id }];
  await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(from) });
  for (let step = 1; step <= 10; step += 1)
    await touch.send('Input.dispatchTouchEvent', {
      type: 'touchMove',
      touchPoints: at(from + ((to - from) * step) / 10),
    });
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}
