import type { myCommunities as en } from '../en/myCommunities';
import type { HindiOf } from '../HindiOf';

export const myCommunities: HindiOf<typeof en> = {
  title: 'मेरी कम्युनिटी',
  rowMeta: 'हर कम्युनिटी में आपका प्लान',
  run: 'आप चलाते हैं',
  joined: 'आप जुड़े हैं',
  order: 'क्रम',
  orders: { latest: 'नई पहले', unread: 'बिना पढ़ी', name: 'नाम' },
  empty: 'अभी कोई कम्युनिटी नहीं',
  emptyBody: 'किसी एक से जुड़ें, वह नई बातों के साथ यहाँ दिखेगी।',
  find: 'कम्युनिटी खोजें',
  scanQr: 'QR कोड स्कैन करें',
  paymentFailed: 'पेमेंट नहीं हुआ',
};
