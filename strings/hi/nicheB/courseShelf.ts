import type { courseShelf as en } from '../../en/nicheB/courseShelf';
import type { HindiOf } from '../../HindiOf';

export const courseShelf: HindiOf<typeof en> = {
  courses: {
    subtitle: (community) => community,
    purpose: (teacher) => `${teacher} के साथ, अपनी रफ़्तार से सीखें।`,
    emptyTitle: 'अभी कोई कोर्स नहीं',
    emptyBody: (teacher) => `${teacher || 'क्रिएटर'} का कोर्स आते ही यहाँ दिखेगा।`,
    learning: 'आप सीख रहे हैं',
    moreCourses: 'और कोर्स',
    allCourses: 'सारे कोर्स',
    lessons: (count) => `${count} लेसन`,
    freeForMembers: 'सदस्यों के लिए मुफ़्त',
    start: 'शुरू करें',
    view: 'देखें',
    allDone: (count) => (count === 1 ? 'लेसन पूरा हुआ' : `सभी ${count} लेसन पूरे`),
    lessonOf: (number, count) => `लेसन ${number} / ${count}`,
    lessonOfNext: (number, count, title) => `लेसन ${number} / ${count}: ${title}`,
    continueLesson: (number) => `लेसन ${number} से जारी रखें`,
    openCourse: 'कोर्स खोलें',
  },
  ended: {
    downTitle: (teacher) => `${teacher} ने यह कोर्स हटा लिया है`,
    downBody: (teacher) => `इसके लेसन अब नहीं चलते। ज़्यादा जानकारी ${teacher} से मिलेगी।`,
    ask: (teacher) => `${teacher} से पूछें`,
    helpBefore: 'पैसे दिए थे और कोर्स अधूरा रह गया? अपनी प्रोफ़ाइल में ',
    helpBold: 'मदद',
    helpAfter: ' खोलें, हम देख लेंगे।',
    others: (teacher) => `${teacher} के और कोर्स`,
  },
};
