import { setTimeout as wait } from 'node:timers/promises';

import type { Locator } from 'playwright-core';

/** Between the taps of a thumb that is not sure. */
const BETWEEN_MS = 80;

/** Two quick taps on a slow phone: the second comes before the first has changed anything on the screen. */
export async function tapTwice(target: Locator) {
  await target.scrollIntoViewIfNeeded();
  const box = (await target.boundingBox())!;
  const at = { x: box.x + box.width / 2, y: box.y + box.height / 2, button: 'left', clickCount: 1 } as const;
  const phone = await target.page().context().newCDPSession(target.page());
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 6 });
  // A busy machine may hand on the second one late: the thumb came at its time, by the clock that `CLOCK` leaves alone.
  const began = performance.timeOrigin + performance.now();
  const tap = (time: number) =>
    Promise.all([
      phone.send('Input.dispatchMouseEvent', { type: 'mousePressed', ...at, timestamp: time / 1000 }),
      phone.send('Input.dispatchMouseEvent', { type: 'mouseReleased', ...at, timestamp: time / 1000 }),
    ]);
  const first = tap(began);
  await wait(BETWEEN_MS);
  await Promise.all([first, tap(began + BETWEEN_MS)]);
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await phone.detach();
}
