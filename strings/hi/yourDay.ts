/*
 * Hindi texts for an overview of one's day: bookings and calls for members, paid questions and
 * held posts for creators. Functions put times, counts and amounts into the sentences and pick the
 * singular where Hindi needs one; the rest are fixed labels, including those for an empty day and
 * a failed load.
 */
import type { yourDay as en } from '../en/yourDay';
import type { HindiOf } from '../HindiOf';

export const yourDay: HindiOf<typeof en> = {
  heresYourDay: 'आपका आज, एक नज़र में',
  title: 'आपका दिन',
  purposeCreator: 'आपकी बुकिंग, और इस हफ़्ते जो होने वाला है',
  todayAt: (time) => `आज, ${time}`,
  // कल can mean yesterday as well as tomorrow, so the words around it must make clear which is
  // meant.
  tomorrowAt: (time) => `कल, ${time}`,
  today: (time) => `आज ${time}`,
  tomorrow: 'कल',
  allDay: 'पूरे दिन',
  call: 'कॉल',
  minutes: (count) => `${count} मिनट`,
  online: 'ऑनलाइन',
  done: 'हो गया',
  liveNow: 'अभी लाइव',
  reminder: 'रिमाइंडर',
  toPay: 'पेमेंट बाकी',
  payBy: (when) => `${when} तक पेमेंट करें`,
  waitlisted: 'वेटलिस्ट में',
  booked: 'बुक है',
  toDo: 'करना है',
  // Units change only at two hours and at two days, so a single hour or day never has to be
  // worded. Values round down: 119 stays "119 मिनट", 150 gives "2 घंटे", 2879 gives "47 घंटे" and
  // 2880 gives "2 दिन".
  startedAgo: (minutes) =>
    minutes < 120
      ? `${minutes} मिनट पहले शुरू हुआ`
      : minutes < 2880
        ? `${Math.floor(minutes / 60)} घंटे पहले शुरू हुआ`
        : `${Math.floor(minutes / 1440)} दिन पहले शुरू हुआ`,
  // Unlike `startedAgo` this never turns to days: 2880 gives "48 घंटे पहले".
  ago: (minutes) => (minutes < 120 ? `${minutes} मिनट पहले` : `${Math.floor(minutes / 60)} घंटे पहले`),
  seatsLeft: (count) => (count === 1 ? '1 सीट बाकी' : `${count} सीटें बाकी`),
  free: 'मुफ़्त',
  next: (when) => `अगला: ${when}`,
  // The arguments run against the word order: (2, 5) gives "आज 5 में से 2 पूरे".
  ofToday: (done, total) => `आज ${total} में से ${done} पूरे`,
  thingsToday: (count) => (count === 1 ? 'आज 1 चीज़' : `आज ${count} चीज़ें`),
  progressA11y: (done, total) => `${total} में से ${done} पूरे`,
  nothingToday: 'आज कुछ तय नहीं',
  nothingNeedsYou: 'आज आपकी कम्युनिटी में कुछ तय नहीं',
  due: (when) => `जाएगी: ${when}`,
  money: (amount) => `${amount} के सवाल बाकी`,
  emptyMember: 'आपके बुक किए इवेंट, क्लास और कॉल यहाँ दिखेंगे।',
  emptyMemberAct: 'देखें क्या चल रहा है',
  emptyCreator: 'पेड सवाल, जाँच के लिए रुकी पोस्ट और आपके तय किए काम यहाँ दिखेंगे।',
  emptyCreatorAct: 'पोस्ट तय करें',
  failed: 'आपका दिन लोड नहीं हुआ',
  tryAgain: 'फिर से कोशिश करें',
  paidQuestions: (count) => (count === 1 ? 'एक पेड सवाल' : `${count} पेड सवाल`),
  // The verb changes with the count too, है for one and हैं for more, so each case is a whole
  // sentence.
  heldPosts: (count) => (count === 1 ? '1 पोस्ट जाँच के लिए रुकी है' : `${count} पोस्ट जाँच के लिए रुकी हैं`),
  review: 'देखें',
};
