import type { courses as en } from '../en/courses';
import type { HindiOf } from '../HindiOf';

export const courses: HindiOf<typeof en> = {
  free: 'मुफ़्त',
  owned: 'आपका',
  finished: 'पूरा हुआ',
  kinds: {
    video: 'वीडियो',
    pdf: 'PDF',
    slides: 'स्लाइड',
    text: 'पढ़ाई',
    quiz: 'क्विज़',
    audio: 'ऑडियो',
    assignment: 'असाइनमेंट',
  },
  dripOpens: (date, days) => `${date} को खुलेगा, ${days} दिन में`,
  dripOnDate: (date) => `${date} को खुलेगा`,
  dripAfterDays: (days) => `${days} दिन बाद खुलेगा`,
  dripAfterEnrol: (days) => `जुड़ने के ${days} दिन बाद खुलेगा`,
  certNoneBody: (course) =>
    `${course ? `${course} के ` : ''}सारे लेसन पूरे कीजिए, आपका सर्टिफ़िकेट यहाँ शेयर के लिए तैयार दिखेगा।`,
  lessons: (count) => `${count} पाठ`,
  expiresAfter: (days) => `${days} दिन तक खुला`,
  includedIn: (plan) => `${plan} में शामिल`,
};
