/*
 * Lists the pictures of a creator's earnings and payouts. Ordinary entries open a page under one
 * earnings path, while those built by when() replace the answers of two API calls in the browser
 * and reload, so that payout states can be shown without changing data on the server.
 */
import { demoId } from '@/service/frame/ids';
import { personId } from '@/service/world/people';

import type { Picture, Pictures } from '../lib/picture';

const earnings = `/community/${demoId('community riverside')}/earnings`;
/**
 * The id is derived from the person and the number of days together, so payout(11) finds a record
 * just if one was made from that same phrase.
 */
const payout = (days: number): Picture => ({
  route: `${earnings}/payouts/${demoId(`payout ${personId('meera')} ${days}`)}`,
  as: 'creator',
});
const page = (path = ''): Picture => ({ route: earnings + path, as: 'creator' });

const DAY = 86_400_000;
/**
 * Counted from the moment of the call, so the dates stay ahead of today whenever the picture is
 * taken.
 */
const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString();

/**
 * Amounts are in paise, so 980_000 is ₹9,800. The earned sum follows from the others: 2_460_000
 * sales + 48_000 credits − 123_000 fee = 2_385_000. Change them together, or the statement stops
 * adding up.
 */
const SUMMARY = {
  availablePaise: 980_000,
  heldPaise: 426_000,
  salesLast30Paise: 2_460_000,
  creditsLast30Paise: 48_000,
  creditsLast30Count: 12,
  feeLast30Paise: 123_000,
  storeFeeLast30Paise: 0,
  gatewayChargeLast30Paise: 0,
  refundsLast30Paise: 0,
  gstLast30Paise: 0,
  earnedLast30Paise: 2_385_000,
  payoutAccount: null,
};

/** The same page when the platform says something else about the next payout. */
const when = (told: object, sums: object = {}): Picture => ({
  ...page(),
  // The page has already loaded with the server's answers when this runs, so both routes are set
  // first and the reload then asks again and gets these.
  act: async (browser) => {
    // A made-up answer carries no headers of the server; without this one the browser would refuse
    // it to a page on another origin.
    const headers = { 'access-control-allow-origin': '*' };
    // What is told comes last and wins: { state: 'paused' } replaces 'ready' and keeps the other
    // values.
    const next = { state: 'ready', nextRunAt: inDays(6), nextRunPaise: 0, pauseDays: 3, ...told };
    const pause = { changedAt: inDays(0), until: inDays(3), days: 3 };
    // Later spreads win here too, so sums of { availablePaise: -134_900 } replace the 980_000. The
    // zero for verification stands before next, which lets a told 426_000 through.
    await browser.route(/\/v1\/me\/earnings$/, (route) =>
      route.fulfill({
        headers,
        json: { ...SUMMARY, ...sums, payout: { waitingOnVerificationPaise: 0, ...next } },
      }),
    );
    // The pattern needs a question mark, so it catches the list request with its query and not the
    // bare path.
    await browser.route(/\/v1\/me\/payouts\?/, (route) =>
      route.fulfill({ headers, json: { payouts: [], accountChangePause: pause, nextCursor: null } }),
    );
    await browser.reload();
    // Waits for a heading of the statement, in either language, so the picture is not taken while
    // the page is still loading.
    await browser
      .getByText(/Last 30 days|पिछले 30 दिन/)
      .first()
      .waitFor();
  },
});

export const pictures: Pictures = {
  'money, its designs': { route: '/gallery?section=MoneyDesigns', as: 'creator' },
  'money, earnings': page(),
  'money, the whole statement': {
    ...page(),
    // isVisible answers at once instead of waiting, so a statement without this button is pictured
    // as it stands rather than failing.
    act: async (browser) => {
      const all = browser.getByRole('button', { name: /^(See the whole statement|पूरा स्टेटमेंट देखें)$/ });
      if (await all.isVisible()) await all.click();
    },
  },
  'money, how it was worked out': {
    ...page(),
    act: (browser) =>
      browser
        .getByText(/^(You earned|आपकी कमाई)$/)
        .first()
        .click(),
  },
  'money, on a tablet': {
    ...page(),
    act: (browser) => browser.setViewportSize({ width: 1000, height: 1500 }),
  },
  'money, payouts pause': when({ state: 'paused' }),
  'money, more went back than was ready': when({}, { availablePaise: -134_900 }),
  'money, held until verified': when({ waitingOnVerificationPaise: 426_000 }),
  'money, what earned it': page('?view=source'),
  'money, invoices': page('?view=invoices'),
  'money, not for the team': { route: earnings, as: 'moderator' },
  'money, payout account': page('/account'),
  'money, payouts': page('/payouts'),
  'money, a late payout': payout(11),
  'money, a payout that came back': payout(18),
  'money, a payout that failed': payout(4),
  'money, a payout that arrived': payout(25),
};
