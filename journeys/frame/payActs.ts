import type { Page } from 'playwright-core';

import { button } from './acts';

/** Presses the pay button, and gives the window that opens. */
export async function openPayment(page: Page, name: string) {
  const [payment] = await Promise.all([page.waitForEvent('popup'), button(page, name).click()]);
  await button(payment, 'Pay').waitFor();
  return payment;
}

/** Each of these buttons makes its window go, which may be before the press has been reported. */
export async function leave(payment: Page, name: 'Pay' | 'Let it fail' | 'Close') {
  const below = await payment.opener();
  await Promise.all([
    payment.waitForEvent('close'),
    button(payment, name)
      .click()
      .catch(() => undefined),
  ]);
  // A busy browser may go on drawing nothing there, and what fades out stays: a picture makes it draw.
  await below?.bringToFront();
  await below?.screenshot().catch(() => undefined);
}
