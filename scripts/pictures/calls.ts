/*
 * Lists pictures of one-to-one calls, from picking a time and paying to the tool in which the
 * creator keeps bookings. `booking` and `tool` return a route with its person, and entries that
 * need a press spread the result and add an `act`.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

/**
 * Nothing is put between the id and `path`, so `path` must bring its own slash.
 */
const at = (handle: string, path: string) => `/community/${demoId(`community ${handle}`)}${path}`;
const booking = (key: string) =>
  ({
    route: at('ledger', `/events/bookings/${demoId(`booking ledger arjun ${key}`)}`),
    as: 'member',
  }) as const;
/**
 * `query` brings its own question mark; left out, the tool opens on its default view.
 */
const tool = (query = '') =>
  ({ route: at('riverside', `/events/manage/bookings${query}`), as: 'creator' }) as const;
/**
 * Takes the first match, so a loose pattern such as `/Neha/` may fit several buttons.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first().click();

export const pictures: Pictures = {
  'one to one, pick a time': { route: at('riverside', '/events/book'), as: 'member' },
  'one to one, pay': {
    route: at('ledger', '/events/book'),
    as: 'member',
    // Exactly one radio may carry 8:00, as several matches would make the click throw. The mention
    // of UPI shows that the payment step has been reached.
    async act(page) {
      await page.getByRole('radio', { name: /8:00/ }).click();
      await press(page, /^(Continue|आगे बढ़ें)$/);
      await page.getByText(/UPI/).waitFor();
    },
  },
  'one to one, mine already': {
    route: at('ledger', `/events/book?type=${demoId('session ledger return')}`),
    as: 'member',
  },
  'one to one, booked': booking('return'),
  'one to one, cancelled': booking('one-page'),
  'one to one, offer': { route: at('ledger', '/calls'), as: 'member' },
  'one to one, mine': { route: '/calls', as: 'member' },
  'one to one, bookings': tool(),
  'one to one, note': { ...tool(), act: (page) => press(page, /Neha/) },
  'one to one, calls and hours': tool('?view=calls'),
  'one to one, form': { ...tool('?view=calls'), act: (page) => press(page, /₹399/) },
  'one to one, setup': tool('?view=edit'),
  'one to one, designs': {
    route: '/gallery?section=CallDesigns',
    // Allows 90 seconds, against Playwright's usual 30, for the first price to appear.
    act: (page) => page.getByText('₹').first().waitFor({ timeout: 90_000 }),
  },
};
