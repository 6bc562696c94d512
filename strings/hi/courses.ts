import type { courses as en } from '../en/courses';
import type { HindiOf } from '../HindiOf';

export const courses: HindiOf<typeof en> = {
  certNoneBody: (course) =>
    `${course ? `${course} के ` : ''}सारे लेसन पूरे कीजिए, आपका सर्टिफ़िकेट यहाँ शेयर के लिए तैयार दिखेगा।`,
};
