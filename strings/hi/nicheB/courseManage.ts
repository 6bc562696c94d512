import type { courseManage as en } from '../../en/nicheB/courseManage';
import type { HindiOf } from '../../HindiOf';

export const courseManage: HindiOf<typeof en> = {
  archiveBody: (students) =>
    `यह “बुक और ख़रीद” से हट जाएगा और कोई नया इसे नहीं ख़रीद पाएगा। इसके ${students} छात्र अब लेसन नहीं चला पाएँगे; सर्टिफ़िकेट मान्य रहेंगे।`,
};
