/*
 * Pictures a creator's verification in its different states without changing anything on the
 * platform. `page` pairs a route with `when`, which answers the status request itself and then
 * opens the page again. Entries pass only the fields that differ from `RECORD`. A few screens use
 * the platform's real answer or replace another request in the same way.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

/**
 * The base of every made-up answer. A record is spread over it, so its fields win, and without one
 * the answer has no `status` at all.
 */
const RECORD = { canSell: false, socialProofCode: 'zm-4821', legalName: 'Meera Iyer', panLast4: '234F' };
const checks = (bank: string) => ({
  pan: { status: 'pass' },
  bank_penny_drop: { status: bank },
  social_ownership: { status: 'pending', detail: 'instagram:@meera.runs' },
});

/** Shows the page as if the platform had answered this. */
const when = (path: string, record: object) => async (page: Page) => {
  // Must be set before the page is opened again, or the first request would go past it. Only reads
  // are answered here; other methods fall through to the platform. The header lets the page read
  // an answer that comes from another origin.
  await page.route('**/v1/me/verification', (route) =>
    route.request().method() === 'GET'
      ? route.fulfill({ json: { ...RECORD, ...record }, headers: { 'access-control-allow-origin': '*' } })
      : route.fallback(),
  );
  // Keeps the origin of the open page and changes only the path.
  await page.goto(new URL(`/verification${path}`, page.url()).href);
};

const page = (path = '', record: object = {}) =>
  ({ route: `/verification${path}`, as: 'creator', act: when(path, record) }) as const;

export const pictures: Pictures = {
  'verification, nothing sent': page(),
  'verification, in review': page('', {
    status: 'pending',
    submission: { status: 'pending', checks: checks('pass') },
  }),
  'verification, sent back': page('', {
    status: 'rejected',
    submission: { status: 'needs_resubmission', checks: checks('failed') },
  }),
  'verification, done': { route: '/verification', as: 'creator' },
  'verification, identity': page('/identity'),
  'verification, selfie': {
    ...page('/selfie'),
    // This `act` replaces the one from the spread, so it calls `when` itself before pressing the
    // button.
    async act(tab) {
      await when('/selfie', {})(tab);
      await tab.getByRole('button', { name: /^(Show code|कोड दिखाएँ)$/ }).click();
    },
  },
  'verification, bank': page('/bank'),
  'verification, social': page('/social'),
  'verification, designs': {
    route: '/gallery?section=PaperDesigns',
    // Allows 90 seconds for the text to appear, well above Playwright's usual 30.
    act: (tab) => tab.getByText('zm-4821').first().waitFor({ timeout: 90_000 }),
  },
  'verification, a market note without a registration': {
    route: `/community/${demoId('community ledger')}/alerts/new?kind=market_note`,
    as: 'creator2',
    // The page has already loaded once, so it reloads to ask again and receive an empty list of
    // badges.
    async act(tab) {
      await tab.route('**/v1/communities/*/credentials', (route) =>
        route.fulfill({ json: { badges: [] }, headers: { 'access-control-allow-origin': '*' } }),
      );
      await tab.reload();
    },
  },
  'verification, my credentials': { route: '/credentials', as: 'creator2' },
  'verification, a credential': { route: '/credentials/new?type=dietitian', as: 'creator' },
};
