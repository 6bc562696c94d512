/*
 * Hindi wording for three points where a purchase halts: an order awaiting payment, an item that
 * sold out while in the bag, and payments paused by the platform. The last two tell the buyer that
 * no money was taken.
 */
import type { convMarketB as en } from '../en/convMarketB';
import type { HindiOf } from '../HindiOf';

/**
 * Hindi word order puts the slots of dialogBody0StartsPacking in the sequence {1}, {0}, {3}, {2},
 * so go by slot number, not by position in the sentence.
 */
export const convMarketB: HindiOf<typeof en> = {
  dialogB06: {
    dialogTitleThisOrderIs: 'इस ऑर्डर का पेमेंट बाकी है',
    dialogBody0StartsPacking: '{1} का पेमेंट होते ही {0} की ओर से तैयारी शुरू होगी। हम इसे {3} {2} तक आपके लिए रखेंगे।',
    actionPay0Now: 'अभी {0} दें',
    actionLater: 'बाद में',
  },
  dialogB13: {
    titleYourBag: 'आपका बैग',
    subShop0: 'दुकान · {0}',
    dialogTitle0JustSold: '{0} का स्टॉक अभी ख़त्म हुआ',
    dialogBodySomeoneBoughtThe: 'आपके बैग में रहते हुए आख़िरी पीस किसी और ने ले लिया। आपके पैसे नहीं कटे हैं।',
    actionChooseAnotherColour: 'दूसरा रंग चुनें',
    actionOrderThe0: 'सिर्फ़ {0} ऑर्डर करें',
  },
  buyPay36: {
    titleCheckout: 'चेकआउट',
    subU14NetsBatch: 'अंडर-14 नेट्स बैच · {0}',
    hFirstMonth: 'पहला महीना',
    dialogTitlePaymentStopped: 'पेमेंट रोक दिया गया',
    dialogBodyZelmoraHasPaused: 'zelmora ने {0} के पेमेंट अभी रोक रखे हैं। आपके पैसे नहीं कटे हैं।',
    actionOK: 'ठीक है',
    actionWhatThisMeans: 'इसका क्या मतलब है',
  },
};
