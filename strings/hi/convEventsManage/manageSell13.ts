/*
 * Hindi wording for a trip's running totals of bookings, seats left and money collected, plus
 * edit, share and cancel.
 */
import type { manageSell13 as en } from '../../en/convEventsManage/manageSell13';
import type { HindiOf } from '../../HindiOf';

export const manageSell13: HindiOf<typeof en> = {
  subTrips0: 'ट्रिप · {0}',
  labelEdit: 'इवेंट बदलें',
  statBooked: 'बुक',
  statSeatsLeft: 'सीटें बाकी',
  statCollected: 'जमा हुआ',
  actionShareTrip: 'ट्रिप शेयर करें',
  actionCancelTrip: 'ट्रिप रद्द करें',
};
