/*
 * Hindi wording for an event whose tickets are not on sale yet. It gives the opening time and
 * offers a reminder.
 */
import type { buyEvent15 as en } from '../../en/convEvents/buyEvent15';
import type { HindiOf } from '../../HindiOf';

export const buyEvent15: HindiOf<typeof en> = {
  subEvents0: 'इवेंट · {0}',
  labelShare: 'शेयर करें',
  tagNotOnSale: 'बिक्री अभी शुरू नहीं',
  mThreeDaysOf: 'कुल {0} सीटें',
  hTicketsOpen0: 'टिकट खुलेंगे: {0}, {1}',
  mMembersGetA: 'रिमाइंडर लगा लें, ताकि छूटे नहीं।',
  spanAsk0: '{0} से पूछें',
  actionRemindMe: 'याद दिलाएँ',
};
