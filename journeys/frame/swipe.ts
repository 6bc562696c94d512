/*
 * Sends raw touch events through a DevTools session, one awaited after the other so that they
 * arrive in order.
 */
import type { CDPSession } from 'playwright-core';

/** A finger that moves sideways over the page. */
export async function swipe(touch: CDPSession, from: number, to: number, y = 400) {
  const at = (x: number) => [{ x, y }];
  await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(from) });
  // From 300 to 100 this gives 280, 260 and so on, ending on `to`.
  for (let step = 1; step <= 10; step += 1)
    await touch.send('Input.dispatchTouchEvent', {
      type: 'touchMove',
      touchPoints: at(from + ((to - from) * step) / 10),
    });
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}
