import type { eventsHub as en } from '../en/eventsHub';
import type { HindiOf } from '../HindiOf';

export const eventsHub: HindiOf<typeof en> = {
  title: 'इवेंट',
  camps: 'कैंप',
  all: 'सभी इवेंट',
  allLine: 'मुलाकातें, वर्कशॉप और बाकी सब',
  myCalls: 'मेरी कॉल',
  upcoming: 'आगे क्या है',
  workshops: 'वर्कशॉप',
  past: 'पहले के',
  courses: 'अपनी रफ़्तार से सीखें',
  lessons: (count) => `${count} लेसन`,
  left: (count) => `${count} बाकी`,
  freeForMembers: 'सदस्यों के लिए मुफ़्त',
  days: (count) => `${count} दिन`,
  join: 'जुड़ें',
  view: 'देखें',
  book: 'बुक करें',
  callDone: 'हो गई',
  none: 'अभी कुछ तय नहीं है',
  noneBody: 'नई तारीख़ें तय होते ही यहाँ दिखेंगी।',
};
