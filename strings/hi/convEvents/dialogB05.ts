/*
 * Hindi wording for adding a ticket's pickup to a calendar; the body gives two pickup details
 * before asking which calendar to use.
 */
import type { dialogB05 as en } from '../../en/convEvents/dialogB05';
import type { HindiOf } from '../../HindiOf';

export const dialogB05: HindiOf<typeof en> = {
  titleYourTicket: 'आपका टिकट',
  subMyTickets: 'मेरे टिकट · {0}',
  m01: '{0} · {1}',
  dialogTitleAddToCalendar: 'कैलेंडर में जोड़ें',
  dialogBody01Pickup: '{0}, {1} पर पिकअप। कैलेंडर चुनें।',
  actionAdd: 'जोड़ें',
  actionNotNow: 'अभी नहीं',
};
