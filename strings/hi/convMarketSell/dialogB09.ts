/*
 * Hindi wording for deleting a product that people have bought. It steers the seller towards
 * hiding, since a hidden product can be sold again later.
 */
import type { dialogB09 as en } from '../../en/convMarketSell/dialogB09';
import type { HindiOf } from '../../HindiOf';

export const dialogB09: HindiOf<typeof en> = {
  titleRemediesShop: 'उपायों की दुकान',
  subSelling0: 'बिक्री · {0}',
  dialogTitleDeleteThisProduct: 'यह प्रोडक्ट हटाएँ?',
  dialogBody0PeopleBought: 'इसे {0} लोगों ने ख़रीदा है। हटाने के बजाय छिपा दें, तो बाद में फिर बेच सकेंगे।',
  actionDeleteProduct: 'प्रोडक्ट हटाएँ',
  actionHideInstead: 'सिर्फ़ छिपाएँ',
  actionCancel: 'रहने दें',
};
