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
  onHold: (who) => `${who} · रुके हुए`,
  rule: 'सदस्य के काम मंज़ूर करने तक पैसे सुरक्षित रहते हैं। जवाब न आए तो काम अपने आप मंज़ूर हो जाता है: फ़ाइलें भेजने के 7 दिन बाद, या पार्सल पहुँचने की तारीख़ के 7 दिन बाद। फिर फ़ीस काटकर पैसे आपकी कमाई में जाते हैं।',
  emptyAndRule:
    'अभी कोई पैसा नहीं। सदस्य का पेमेंट काम मंज़ूर होने तक सुरक्षित रहता है। फिर फ़ीस काटकर वह आपकी कमाई में जाता है।',
};
