/*
 * Hindi wording for paying for a caricature. It tells the buyer that the platform holds the money
 * until they approve the work.
 */
import type { buyMto05 as en } from '../../en/convMarketSell/buyMto05';
import type { HindiOf } from '../../HindiOf';

export const buyMto05: HindiOf<typeof en> = {
  titleOrderCaricature: 'कैरिकेचर ऑर्डर करें',
  subCustomOrders: 'ऑर्डर पर बने काम · {0}',
  hZelmoraHoldsYour: 'आपके {0} zelmora के पास सुरक्षित',
  m0IsPaid: '{0} को पैसे तभी मिलेंगे जब आप काम मंज़ूर करेंगे।',
  spanUPICardsNetbanking: 'UPI, कार्ड, नेट बैंकिंग',
  actionPay0: '{0} पेमेंट करें',
};
