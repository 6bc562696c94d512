/*
 * Hindi wording for a product the platform has removed from the shop. New buyers are shut out
 * while earlier orders stand, and the seller may ask the team or edit the listing.
 */
import type { manageSell55 as en } from '../../en/convMarketSell/manageSell55';
import type { HindiOf } from '../../HindiOf';

export const manageSell55: HindiOf<typeof en> = {
  title0MukhiRudrakshaMala: '{0} मुखी रुद्राक्ष माला',
  subRemedies0: 'उपाय · {0}',
  labelMoreOptions: 'और विकल्प',
  tagUnlisted: 'दुकान से हटा',
  hUnlistedByZelmora: 'zelmora ने दुकान से हटाया',
  mNobodyNewCan: 'अब कोई नया व्यक्ति इसे नहीं ख़रीद सकता। पहले के ऑर्डर बने रहेंगे।',
  sectionWhatToDo: 'अब क्या करें',
  actionAskTheTeam: 'टीम से पूछें',
  actionEditListing: 'लिस्टिंग बदलें',
};
