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
  rule: 'सदस्य के काम मंज़ूर करते ही पैसे फ़ीस काटकर आपकी कमाई में आते हैं। जवाब न आए, तो फ़ाइलें भेजने या पार्सल पहुँचने की तय तारीख़ के 7 दिन बाद, या पूरा पेमेंट न हुआ हो, तो तैयार चीज़ की फ़ोटो भेजने के 9 दिन बाद।',
  emptyAndRule: 'अभी कोई पैसा नहीं। सदस्य के काम मंज़ूर करते ही उनका पेमेंट फ़ीस काटकर आपकी कमाई में आता है।',
};
