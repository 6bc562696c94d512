import type { courseManage as en } from '../../en/nicheB/courseManage';
import type { HindiOf } from '../../HindiOf';
import { courseStudents } from './courseStudents';

export const courseManage: HindiOf<typeof en> = {
  ...courseStudents,
  dripNowLine: 'जुड़ते ही खुल जाएगा।',
  dripDaysLine: 'हर छात्र के लिए उसके जुड़ने के दिन से इतने दिन बाद खुलेगा।',
  dripDateLine: 'सबके लिए एक ही दिन खुलेगा।',
  addOne: 'इसका पहला लेसन जोड़ें',
  empty: 'अभी कोई लेसन नहीं',
  freePreview: 'मुफ़्त झलक',
  keepIt: 'रहने दें',
  moduleName: (number, title) => `${number} · ${title}`,
  archiveTitle: (title) => `“${title}” आर्काइव करें?`,
  archiveBody: (students) =>
    `यह “बुकिंग और ख़रीद” से हट जाएगा और कोई नया इसे नहीं ख़रीद पाएगा। ${students === 1 ? 'इसका 1' : `इसके ${students}`} छात्र अब लेसन नहीं चला ${students === 1 ? 'पाएगा' : 'पाएँगे'}; सर्टिफ़िकेट बने रहेंगे।`,
  uploading: (sent, total) => `अपलोड जारी · ${total} में से ${sent} MB`,
  uploaded: 'अपलोड हो गई',
  noFile: 'अभी कोई फ़ाइल नहीं',
  noModules: 'पहले कोर्स में एक मॉड्यूल जोड़ें।',
  lessonType: 'क्विज़',
};
