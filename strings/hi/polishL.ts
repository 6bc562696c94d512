import type { polishL as en } from '../en/polishL';
import type { HindiOf } from '../HindiOf';

export const polishL: HindiOf<typeof en> = {
  notNow: 'अभी नहीं',
  on: 'चालू',
  variantsPurpose: 'साइज़, रंग और हर एक का स्टॉक।',
  comingSoon: 'जल्द आ रहा है',
  purchasesCrumb: 'ख़रीदारी',
  invoicePurpose: 'आपका पेमेंट और उसका इनवॉइस।',
  noOrderTitle: 'यह ऑर्डर नहीं मिला',
  noOrderInvoice: 'लिंक पुराना या किसी और अकाउंट का हो सकता है।',
  goToPurchases: 'ख़रीदारी देखें',
};
