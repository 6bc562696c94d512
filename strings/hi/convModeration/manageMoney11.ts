/*
 * Provides Hindi text for downloading data as spreadsheets, mixing fixed strings with small
 * functions that build a message from a value.
 */
import type { manageMoney11 as en } from '../../en/convModeration/manageMoney11';
import type { HindiOf } from '../../HindiOf';

/**
 * The reports and metas groups share the same four keys, one giving the name and the other its
 * description, so a new report needs an entry in both.
 */
export const manageMoney11: HindiOf<typeof en> = {
  titleReportsAndExport: 'रिपोर्ट',
  subMoney0: 'पैसे · {0}',
  purposeDownloadYourData: 'अपना डेटा साथ ले जाएँ, किसी भी स्प्रेडशीट के लिए।',
  noteMemberFilesNever: 'किसी फ़ाइल में सदस्यों के फ़ोन नंबर या घर के पते नहीं होते।',
  sectionComingSoon: 'जल्द आ रहा है',
  row1MonthlyPDFReport: 'हर महीने की रिपोर्ट, PDF में',
  row1MetaEmailedOnThe: 'हर महीने की पहली तारीख़ को ईमेल पर',
  tagSoon: 'जल्द',
  reports: {
    sales: 'बिक्री',
    members: 'मेंबर',
    orders: 'दुकान के ऑर्डर',
    students: 'कोर्स के छात्र',
  },
  metas: {
    sales: 'क्या आया, किस कोड से, और क्या लौटाया',
    members: 'कौन है, कब से, और किस प्लान पर',
    orders: 'चीज़ें, कहाँ पहुँचीं, कूरियर और ट्रैकिंग',
    students: 'हर कोर्स में कितना हुआ, और सर्टिफ़िकेट',
  },
  download: 'डाउनलोड करें',
  downloadOf: (report) => `${report}: डाउनलोड करें`,
  // Only exactly 1 takes the singular: 1 gives "1 लाइन", while 0 and 5 give "0 लाइनें" and "5
  // लाइनें".
  saved: (rows) => `टेबल तैयार है, ${rows} ${rows === 1 ? 'लाइन' : 'लाइनें'}`,
  missing: (courses) => `ये कोर्स पढ़े नहीं जा सके, इसलिए इसमें नहीं हैं: ${courses}`,
};
