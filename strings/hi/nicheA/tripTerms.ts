import type { tripTerms as en } from '../../en/nicheA/tripTerms';
import type { HindiOf } from '../../HindiOf';

export const tripTerms: HindiOf<typeof en> = {
  ifYouCancel: 'अगर आप रद्द करें',
  rowMeta: (days) => (days > 0 ? `${days} दिन पहले तक पूरा पैसा वापस` : 'शुरू होने तक पूरा पैसा वापस'),
  rowMetaNone: 'पैसा वापस नहीं होता',
};
