/*
 * Lists pictures of buying credits, courses and groups, from the first sight of the page to a
 * payment that is confirmed or left open. `applies` and `pays` each take a setting and return the
 * `act` that runs later on the page, while `opens` makes a whole entry for a gallery sheet.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const buy = (name: string) => `/buy/${demoId(`product ${name}`)}`;

/**
 * The coupon line is pressed first to bring up its field. `getByRole('textbox')` has no `first()`,
 * so there must be just one textbox on the page by then.
 */
const applies = (code: string) => async (page: Page) => {
  await page.getByText(/Have a coupon|कूपन है/).click();
  await page.getByRole('textbox').fill(code);
  await page.getByRole('textbox').press('Enter');
};

const course = `/buy/${demoId('course riverside half-marathon')}`;

const opens = (name: string): Pictures[string] => ({
  route: '/gallery?section=PaySheets',
  act: (page) => page.getByRole('button', { name }).click(),
});

/** Pays in the window that opens; without `heard` the answer never comes. */
const pays = (heard: boolean) => async (page: Page) => {
  // Set before anything is paid, so that no real answer about the order slips through; each
  // matching request gets a 504.
  if (!heard) await page.route('**/v1/orders/*', (route) => route.fulfill({ status: 504 }));
  // Waiting for the popup starts together with the click. If the click were awaited first, the
  // window could open before anyone listened, and the wait would time out.
  const [payment] = await Promise.all([
    page.waitForEvent('popup'),
    page.getByRole('button', { name: /₹/ }).click(),
  ]);
  // Returns without waiting for any navigation the click starts, since the outcome is looked for
  // in the first window, not in this one.
  await payment.getByRole('button', { name: 'Pay' }).click({ noWaitAfter: true });
  await page.getByText(heard ? /Credits added|क्रेडिट जुड़ गए/ : /pay again|दोबारा पेमेंट/).waitFor();
};

export const pictures: Pictures = {
  'buy credits, paid': { route: buy('credits 100'), as: 'member', act: pays(true) },
  'buy credits, unconfirmed': { route: buy('credits 50'), as: 'member', act: pays(false) },
  'buy a course with a coupon': { route: course, as: 'member', act: applies('run10') },
  'buy a course with a wrong coupon': { route: course, as: 'member', act: applies('WALK99') },
  'buy what is mine': { route: `/buy/${demoId('course riverside five-weeks')}`, as: 'member' },
  'buy by Play or by us': opens('Ask how to pay'),
  'buy from which state': opens('Ask for the state'),
  'buy a group': { route: buy('riverside squad'), as: 'member' },
  'buy the way in': { route: buy('respawn entry'), as: 'newcomer' },
  'buy credits': { route: `${buy('credits 250')}?credits=1`, as: 'member' },
  'buy as its creator': { route: buy('riverside squad'), as: 'creator' },
  'buy what is gone': { route: '/buy/gone', as: 'member' },
};
