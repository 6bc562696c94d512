/*
 * Holds Hindi texts for tasks and clips, merging the strings from tasks/work with those written
 * here. The spread comes first, so an entry below replaces one of the same name from work.
 */
import { work } from './tasks/work';
import type { tasks as en } from '../en/tasks';
import type { HindiOf } from '../HindiOf';

export const tasks: HindiOf<typeof en> = {
  ...work,
  kinds: { practice: 'अभ्यास', assignment: 'असाइनमेंट', project: 'प्रोजेक्ट', answer: 'जवाब' },
  status: {
    todo: 'करना है',
    submitted: 'भेज दिया',
    reviewing: 'जाँच जारी',
    returned: 'जाँच हो गई',
    resubmit: 'फिर भेजें',
  },
  // The number is outside the choice and the verb agrees with it: 1 gives "1 जाँचना है", 3 gives
  // "3 जाँचने हैं".
  toReview: (count) => `${count} ${count === 1 ? 'जाँचना है' : 'जाँचने हैं'}`,
  setTask: 'टास्क दें',
  sentCount: (count) => `${count} ने भेजा`,
  emptyCreator: 'अभी कोई टास्क नहीं',
  emptyCreatorBody: 'होमवर्क या प्रोजेक्ट दें। किसने भेजा, यह दिखेगा, और आप हर एक को अपना फ़ीडबैक दे पाएँगे।',
  emptyCreatorBodyPlain: 'कोई काम दें, और हर सदस्य को अपना फ़ीडबैक दें।',
  clips: {
    // Only the final verb changes here, "है" for 1 and "हैं" otherwise.
    toReview: (count) => `${count} क्लिप जाँचनी ${count === 1 ? 'है' : 'हैं'}`,
    ask: 'क्लिप माँगें',
    // Both noun and number stay put while the verb moves from "आई" to "आईं".
    sent: (count) => (count === 1 ? '1 क्लिप आई' : `${count} क्लिप आईं`),
    empty: 'अभी कोई क्लिप नहीं माँगी',
    emptyBody: 'अपने खिलाड़ियों से छोटी क्लिप माँगें, और बताएँ कि किस पर काम करना है।',
  },
};
