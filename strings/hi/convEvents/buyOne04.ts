/*
 * Hindi wording for a booked call, with joining, calendar and cancel actions. The note promises a
 * full refund for cancelling before the start.
 */
import type { buyOne04 as en } from '../../en/convEvents/buyOne04';
import type { HindiOf } from '../../HindiOf';

export const buyOne04: HindiOf<typeof en> = {
  titleCallBooked: 'कॉल बुक हो गई',
  subPurchases0: 'ख़रीदारी · {0}',
  actionJoinOnGoogle: 'Google Meet पर जुड़ें',
  actionAddToCalendar: 'कैलेंडर में जोड़ें',
  actionCancelCall: 'कॉल रद्द करें',
  sectionWhatHappens: 'आगे क्या होगा',
  noteCancelBy1: 'कॉल शुरू होने से पहले रद्द करें, तो दिए हुए पूरे पैसे वापस मिलते हैं।',
};
