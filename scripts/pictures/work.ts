/*
 * Pictures made-to-order work from the buyer's side, from a quoted price to a finished order.
 * `request` finds an order by person and status, and the acts open its sheets or scroll to a part
 * of the page.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const riverside = demoId('community riverside');
/**
 * The status is part of the order's name, as in 'work request riverside arjun quoted', so it
 * selects another demo order and does not change one.
 */
const request = (who: string, status: string, as: 'member' | 'moderator' = 'member') =>
  ({
    route: `/community/${riverside}/work/${demoId(`work request riverside ${who} ${status}`)}`,
    as,
  }) as const;

export const pictures: Pictures = {
  'my order, price': request('arjun', 'quoted'),
  'my order, files': request('arjun', 'delivered'),
  'my order, pay sheet': {
    ...request('arjun', 'quoted'),
    // Finds the pay button by its amount, so the quoted price in the demo data must stay ₹600.
    act: (page) => page.getByRole('button', { name: /₹600/ }).click(),
  },
  'my order, report': {
    ...request('arjun', 'delivered'),
    async act(page) {
      await page.getByRole('button', { name: /Something is not right|कुछ ठीक नहीं/ }).click();
    },
  },
  'my order, another price': {
    ...request('arjun', 'quoted'),
    act: (page) => page.getByRole('button', { name: /Ask for another price|दूसरा दाम/ }).click(),
  },
  'my order, parcel': request('sunita', 'delivered', 'moderator'),
  'my order, done': {
    ...request('sunita', 'accepted', 'moderator'),
    act: (page) => page.getByRole('button', { name: /What was said|अब तक की/ }).click(),
  },
  'my orders, from the offers': {
    route: `/community/${riverside}/made-to-order`,
    as: 'member',
    // Brings the last match into view without pressing anything.
    act: (page) =>
      page
        .getByText(/Made for you|आपके लिए बना/)
        .last()
        .scrollIntoViewIfNeeded(),
  },
  'my orders': { route: '/work-requests', as: 'member' },
};
