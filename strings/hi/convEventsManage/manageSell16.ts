/*
 * Hindi wording for a seller's bookings, split into today, upcoming and past.
 */
import type { manageSell16 as en } from '../../en/convEventsManage/manageSell16';
import type { HindiOf } from '../../HindiOf';

export const manageSell16: HindiOf<typeof en> = {
  titleBookings: 'बुकिंग',
  subSelling0: 'बिक्री · {0}',
  labelCalendar: 'कॉल और घंटे',
  segToday: 'आज',
  segUpcoming: 'आने वाली',
  segPast: 'पिछली',
};
