/*
 * Hindi wording for a booked trip ticket, including sharing the trip, cancelling and the
 * cancellation terms.
 */
import type { buyEvent05 as en } from '../../en/convEvents/buyEvent05';
import type { HindiOf } from '../../HindiOf';

export const buyEvent05: HindiOf<typeof en> = {
  subMyTickets: 'मेरे टिकट · {0}',
  sectionIfYouCancel: 'अगर आप रद्द करें',
  actionShareTrip: 'ट्रिप शेयर करें',
  actionCancelTicket: 'टिकट रद्द करें',
};
