/*
 * Hindi wording for a confirmed ticket and its payments, with a promised reminder before each
 * instalment date.
 */
import type { buyEvent11 as en } from '../../en/convEvents/buyEvent11';
import type { HindiOf } from '../../HindiOf';

export const buyEvent11: HindiOf<typeof en> = {
  subMyTickets: 'मेरे टिकट · {0}',
  mStandard0: 'स्टैंडर्ड · {0}',
  tagConfirmed: 'पक्का',
  sectionYourPayments: 'आपके पेमेंट',
  noteWeRemindYou: 'हर किस्त की तारीख़ से पहले हम याद दिला देंगे।',
  actionShowTicket: 'टिकट दिखाएँ',
};
