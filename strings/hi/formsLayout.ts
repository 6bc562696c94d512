import type { formsLayout as en } from '../en/formsLayout';
import type { HindiOf } from '../HindiOf';

export const formsLayout: HindiOf<typeof en> = {
  moreOptions: 'और विकल्प',
  publish: 'पब्लिश करें',
  next: 'आगे',
  add: 'जोड़ें',
  optional: 'चाहें तो',
  samples: 'नमूने',
  archiveCourse: 'कोर्स आर्काइव करें',
  group: 'ग्रुप',
  days: 'दिन',
  sellOrFree: 'बेचें या फ़्री दें',
  whenOpen: 'लेसन कब खुलेंगे',
  opensAll: 'सब एक साथ',
  opensWeekly: 'हर हफ़्ते एक हिस्सा',
  opensAfter: 'कुछ दिन बाद',
  opensDate: 'किसी तारीख़ को',
  opensLine: {
    all: 'जुड़ते ही सारे लेसन खुल जाते हैं।',
    weekly: 'जुड़ने के बाद हर हफ़्ते एक हिस्सा खुलता है।',
    after_days: 'जुड़ने के कुछ दिन बाद खुलता है।',
    on_date: 'सबके लिए एक ही दिन खुलता है।',
  },
  spanDays: 'जुड़ने के कितने दिन बाद',
  spanDate: 'इस दिन खुलेगा',
  addNextWeeks: 'अगले 4 हफ़्ते जोड़ें',
  addedClasses: (count) => (count === 1 ? '1 क्लास जोड़ी' : `${count} क्लास जोड़ी गईं`),
};
