/*
 * Hindi wording for a ticket that is still on the waitlist. It says there is no seat yet and
 * promises a notice when one frees up.
 */
import type { buyEvent08 as en } from '../../en/convEvents/buyEvent08';
import type { HindiOf } from '../../HindiOf';

export const buyEvent08: HindiOf<typeof en> = {
  titleYourTicket: 'आपका टिकट',
  subMyTickets: 'मेरे टिकट · {0}',
  mFri0: 'शुक्र {0} – {1}',
  tagOnTheWaitlist: 'वेटलिस्ट में',
  mInLine: 'नंबर पर',
  mYouDonTHave: 'अभी आपके पास सीट नहीं है। ख़ाली होते ही हम बताएँगे।',
  sectionWhereYouAre: 'आप कहाँ तक पहुँचे',
  actionAlertsOn: 'अलर्ट चालू',
  actionLeaveWaitlist: 'वेटलिस्ट छोड़ें',
};
