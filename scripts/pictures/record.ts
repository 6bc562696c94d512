/*
 * Pictures the moderation page of a community for a member and for a creator, once with an appeal
 * started through the query string.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const record = `/community/${demoId('community riverside')}/moderation`;

export const pictures: Pictures = {
  'my record': { route: record, as: 'member' },
  'my record, asking': {
    route: `${record}?appeal=${demoId('decision riverside warned')}`,
    as: 'member',
  },
  'my record, an appeal': {
    route: record,
    as: 'member',
    // Opens the first decision that was taken back, since several may carry that label.
    act: async (page) => {
      await page
        .getByRole('button', { name: /Taken back|वापस लिया गया/ })
        .first()
        .click();
    },
  },
  'my record as a creator': { route: record, as: 'creator' },
};
