/*
 * Hindi wording for the moment a seat opens, stressing that nothing is charged until the person
 * pays.
 */
import type { buyEvent09 as en } from '../../en/convEvents/buyEvent09';
import type { HindiOf } from '../../HindiOf';

export const buyEvent09: HindiOf<typeof en> = {
  titleASeatOpened: 'एक सीट ख़ाली हुई',
  subMyTickets: 'मेरे टिकट · {0}',
  noteNothingIsCharged: 'जब तक आप ख़ुद पेमेंट न करें, कोई पैसा नहीं कटेगा।',
  actionNotGoing: 'नहीं जाना',
};
