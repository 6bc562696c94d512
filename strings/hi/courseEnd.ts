/*
 * Hindi text for the end of a course: completion or expired access, the certificate, and the
 * learner's own course list. The functions insert a teacher, course, percentage or date.
 */
import type { courseEnd as en } from '../en/courseEnd';
import type { HindiOf } from '../HindiOf';

/**
 * The hasFinished text begins with ने, which must directly follow the learner's name in the
 * sentence.
 */
export const courseEnd: HindiOf<typeof en> = {
  finishedTitle: 'आपने कोर्स पूरा कर लिया',
  endedTitle: 'आपका एक्सेस ख़त्म हो गया',
  again: 'फिर से ख़रीदें',
  certificate: {
    yours: 'आपका सर्टिफ़िकेट',
    of: 'कोर्स पूरा करने का सर्टिफ़िकेट',
    hasFinished: 'ने यह कोर्स पूरा किया',
    taughtBy: (teacher) => `टीचर: ${teacher}`,
    save: 'PDF सेव करें',
    saveShort: 'सेव करें',
    correct: 'नाम ठीक करें',
    name: 'सर्टिफ़िकेट पर नाम',
    needsName: 'नाम लिखें।',
    share: 'ख़ुशख़बरी शेयर करें',
    news: (course) => `मैंने zelmora पर “${course}” पूरा किया।`,
    notYet: 'अभी कोई सर्टिफ़िकेट नहीं',
    never: 'इस कोर्स में सर्टिफ़िकेट नहीं मिलता',
  },
  mine: {
    title: 'मेरे कोर्स',
    rowMeta: 'जो सीख रहे हैं, और आपके सर्टिफ़िकेट',
    none: 'अभी कोई कोर्स नहीं',
    find: 'कोर्स खोजें',
    // The number is printed as given, without rounding: 40 gives "40% पूरा".
    done: (percent) => `${percent}% पूरा`,
    finishedOn: (date) => `${date} को पूरा किया`,
  },
};
