/*
 * Hindi text for checking whether everything a buyer paid for is open, and unlocking what is
 * stuck.
 */
import type { buyPay20 as en } from '../../en/convMoneyB/buyPay20';
import type { HindiOf } from '../../HindiOf';

/**
 * The note reassures the buyer that no second charge was made, so it fits only a repair that takes
 * no payment.
 */
export const buyPay20: HindiOf<typeof en> = {
  titleCheckMyAccess: 'मेरा एक्सेस जाँचें',
  subPurchases0: 'ख़रीदारी · {0}',
  purposeWeCheckEach: 'आपने जिसका भी पेमेंट किया, हम उसे जाँचते हैं और अटका हो तो खोल देते हैं।',
  noteTitleFixed: 'ठीक हो गया',
  noteMeansItOpened: 'यह अटका हुआ था और अभी खुल गया है। दोबारा कोई पैसा नहीं कटा।',
  hReportWhatSStill: 'जो अब भी नहीं खुला, हमें बताएँ',
  mWeSendSupport: 'हमारी सपोर्ट टीम इसे ख़ुद खोल सकती है।',
  actionGetHelpWith: 'इसमें मदद लें',
  actionCheckAgain: 'फिर जाँचें',
  actionOpenCourse: 'कोर्स खोलें',
};
