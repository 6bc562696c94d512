/*
 * Builds pictures of a community's plans, subscribers and renewals, mostly for the creator. One
 * helper makes the route and takes an optional act, and the acts find their targets by English or
 * Hindi text, so they work in either language.
 */
import { button } from '@/journeys/frame/acts';
import { demoId } from '@/service/frame/ids';

import type { Picture, Pictures } from '../lib/picture';

/**
 * The community comes last and defaults to riverside, so picking another one without an act means
 * passing undefined in between, as the entry for chalk does.
 */
const page = (path: string, act?: Picture['act'], community = 'riverside'): Picture => ({
  route: `/community/${demoId(`community ${community}`)}/${path}`,
  as: 'creator',
  act,
});

export const pictures: Pictures = {
  'plans, their designs': { route: '/gallery?section=PlanDesigns', as: 'creator' },
  'plans, what they bring in': page('plans'),
  'plans, an offer': page('plans', async (browser) => {
    // The section is opened first because the discount choice is clicked inside it.
    await browser
      .getByText(/^(When somebody wants to leave|जब कोई जाना चाहे)$/)
      .first()
      .click();
    await browser.getByRole('radio', { name: /^(A discount|छूट)/ }).click();
  }),
  'plans, edited': page('plans', (browser) => button(browser, /^(Edit 10K squad|10K squad बदलें)$/).click()),
  'plans, subscribers': page('plans/subscribers'),
  'plans, invoices': page('plans/subscribers', async (browser) => {
    await browser
      .getByText(/renews|रिन्यू/)
      .first()
      .click();
    // Invoice numbers start with ZM/, so waiting for one holds the picture back until the invoices
    // have loaded.
    await browser.getByText(/^ZM\//).first().waitFor();
  }),
  'plans, a member’s': page('renewals', (browser) =>
    browser
      .getByText(/^(Payment declined|Group closes)|को (पेमेंट नहीं हुआ|ग्रुप बंद होगा)$/)
      .first()
      .click(),
  ),
  'plans, renewals': page('renewals'),
  'plans, not for every role': { ...page('plans'), as: 'moderator' },
  'plans, several': page('plans', undefined, 'chalk'),
};
