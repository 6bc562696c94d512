import type { orderMoney as en } from '../../en/manageTab/orderMoney';
import type { HindiOf } from '../../HindiOf';

export const orderMoney: HindiOf<typeof en> = {
  title: 'ऑर्डर के पैसे',
  section: 'पैसा',
  purpose: 'ऑर्डर पर बने काम के लिए सदस्यों ने कितना पेमेंट किया।',
  held: 'सुरक्षित',
  paid30: 'पिछले 30 दिन',
  making: 'बन रहे हैं',
  member: 'सदस्य',
  accepted: (who, date) => `${who} · ${date}`,
  until: (who) => `${who} · मंज़ूर होने तक`,
  rule: 'जब तक सदस्य काम मंज़ूर न करें, या काम सौंपे 7 दिन न हो जाएँ, पैसे सुरक्षित रहते हैं। फिर वे आपकी कमाई में जाते हैं।',
  emptyAndRule: 'अभी कोई पैसा नहीं। सदस्य का पेमेंट काम मंज़ूर होने तक सुरक्षित रहता है। फिर वह आपकी कमाई में जाता है।',
};
