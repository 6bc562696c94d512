import type { manageSell13 as en } from '../../en/convEventsManage/manageSell13';
import type { HindiOf } from '../../HindiOf';

export const manageSell13: HindiOf<typeof en> = {
  subTrips0: 'यात्राएँ · {0}',
  labelEdit: 'इवेंट बदलें',
  statBooked: 'बुक',
  statSeatsLeft: 'सीटें बाकी',
  statCollected: 'जमा हुआ',
  actionShareTrip: 'यात्रा शेयर करें',
  actionCancelTrip: 'यात्रा रद्द करें',
};
