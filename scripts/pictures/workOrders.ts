/*
 * Pictures the stores for made-to-order work, their styles and the order form, as a buyer sees
 * them. Communities differ in whether they take orders, so `at` accepts a handle. Most entries
 * share the member account.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const at = (handle: string, path: string) => `/community/${demoId(`community ${handle}`)}/${path}`;
/**
 * Covers styles of one community only; the style from `chalk` spells out its own name.
 */
const style = (key: string) => demoId(`style riverside ${key}`);
/**
 * Named `as` so that entries can use the shorthand, and kept literal so that it is not widened to
 * a string.
 */
const as = 'member' as const;

export const pictures: Pictures = {
  'made to order, store': { route: at('riverside', 'made-to-order'), as },
  'made to order, away': { route: at('ledger', 'made-to-order'), as },
  'made to order, full': { route: at('chalk', 'made-to-order'), as },
  'made to order, built for you': { route: at('promptly', 'made-to-order'), as: 'moderator' },
  'made to order, in the chat': { route: at('riverside', 'dm?tab=work'), as },
  'made to order, style': { route: at('riverside', `made-to-order/style/${style('plan')}`), as },
  'made to order, style with a quote': {
    route: at('riverside', `made-to-order/style/${style('map')}`),
    as,
  },
  'made to order, style while full': {
    route: at('chalk', `made-to-order/style/${demoId('style chalk sheets')}`),
    as,
  },
  'made to order, order': { route: at('riverside', `made-to-order/order?styleId=${style('plan')}`), as },
  'made to order, parcel': { route: at('riverside', `made-to-order/order?styleId=${style('bottle')}`), as },
  'made to order, own wish': { route: at('riverside', 'work/new'), as },
  'made to order, designs': {
    route: '/gallery?section=WorkDesigns',
    // Waits up to 90 seconds for a price, the sign that the designs have rendered, and then
    // scrolls to the one wanted.
    async act(page) {
      await page.getByText('₹').first().waitFor({ timeout: 90_000 });
      await page.getByText('Paper Portraits').first().scrollIntoViewIfNeeded();
    },
  },
};
