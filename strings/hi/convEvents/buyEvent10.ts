/*
 * Hindi wording for finishing a booking paid in instalments.
 */
import type { buyEvent10 as en } from '../../en/convEvents/buyEvent10';
import type { HindiOf } from '../../HindiOf';

/**
 * {0} is the total and {1} the number of instalments.
 */
export const buyEvent10: HindiOf<typeof en> = {
  titleFinishYourBooking: 'बुकिंग पूरी करें',
  subMyTickets: 'मेरे टिकट · {0}',
  spanTotal0In: 'कुल {0}, {1} किस्तों में',
};
