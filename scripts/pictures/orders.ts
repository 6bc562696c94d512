/*
 * Pictures a community's orders and reports for its creator, and the same orders page for a
 * moderator.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const at = (path: string) => `/community/${demoId('community riverside')}${path}`;

export const pictures: Pictures = {
  'team orders': { route: at('/orders'), as: 'creator' },
  'team orders, a refund': {
    route: at('/orders'),
    as: 'creator',
    // The Hindi label puts the name before the verb, so the two languages need separate patterns;
    // first() settles on one order among several.
    act: (page) =>
      page
        .getByRole('button', { name: /^(Refund .+ to |.+ का रिफ़ंड)/ })
        .first()
        .click(),
  },
  'team orders, not in my role': { route: at('/orders'), as: 'moderator' },
  'team reports': { route: at('/reports'), as: 'creator' },
};
