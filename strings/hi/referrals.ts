import type { referrals as en } from '../en/referrals';
import type { HindiOf } from '../HindiOf';

export const referrals: HindiOf<typeof en> = {
  share: 'शेयर करें',
};
