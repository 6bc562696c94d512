/*
 * Hindi text for courses: access length, lesson kinds, delayed opening and certificates.
 */
import type { courses as en } from '../en/courses';
import type { HindiOf } from '../HindiOf';

export const courses: HindiOf<typeof en> = {
  title: 'कोर्स',
  certificatePane: 'सर्टिफ़िकेट',
  accessEndsIn: (days) => `${days} दिन बाकी`,
  downloadsNote: 'लेसन यहीं ऐप में चलते हैं। वीडियो डाउनलोड नहीं होते।',
  free: 'मुफ़्त',
  owned: 'आपका',
  finished: 'पूरा हुआ',
  kinds: {
    video: 'वीडियो',
    pdf: 'PDF',
    slides: 'स्लाइड',
    text: 'आर्टिकल',
    quiz: 'क्विज़',
    audio: 'ऑडियो',
    assignment: 'असाइनमेंट',
  },
  // Takes the date first and the days second; the next three cover a date alone, a plain delay,
  // and a delay counted from joining.
  dripOpens: (date, days) => `${date} को खुलेगा, ${days} दिन में`,
  dripOnDate: (date) => `${date} को खुलेगा`,
  dripAfterDays: (days) => `${days} दिन बाद खुलेगा`,
  dripAfterEnrol: (days) => `जुड़ने के ${days} दिन बाद खुलेगा`,
  // An empty course name drops the whole "के" phrase, so the sentence starts cleanly at "सारे
  // लेसन".
  certNoneBody: (course) =>
    `${course ? `${course} के ` : ''}सारे लेसन पूरे कीजिए, आपका सर्टिफ़िकेट यहाँ शेयर के लिए तैयार दिखेगा।`,
  // The word लेसन is the same for one or many, so no plural branch is needed.
  lessons: (count) => `${count} लेसन`,
  expiresAfter: (days) => `${days} दिन तक खुला`,
  includedIn: (plan) => `${plan} में शामिल`,
  empty: 'पहले लेसन जल्द आ रहे हैं।',
  locked: 'लॉक है',
  moduleLabel: (number, title) => `${number} · ${title}`,
  manageDevices: 'आपके डिवाइस',
  report: 'यह कोर्स रिपोर्ट करें',
  backToLesson: 'लेसन पर वापस',
};
