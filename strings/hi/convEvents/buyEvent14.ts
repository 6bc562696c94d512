/*
 * Hindi wording for where a ticket holder stays, set out night by night.
 */
import type { buyEvent14 as en } from '../../en/convEvents/buyEvent14';
import type { HindiOf } from '../../HindiOf';

export const buyEvent14: HindiOf<typeof en> = {
  titleYourStay: 'आपके ठहरने की जगह',
  subMyTickets: 'मेरे टिकट · {0}',
  labelShare: 'शेयर करें',
  sectionEveryNight: 'हर रात',
};
