import type { inboxSettings as en } from '../en/inboxSettings';
import type { HindiOf } from '../HindiOf';
import { replies } from './p17Settings/replies';

export const inboxSettings: HindiOf<typeof en> = {
  allowed: 'चालू',
  closed: 'बंद',
  credits: (count, price) => `${count} क्रेडिट · लगभग ${price}`,
  hours: (count) => (count === 1 ? '1 घंटा' : `${count} घंटे`),
  hoursHint: 'इसके बाद सदस्य को क्रेडिट वापस मिल जाते हैं।',
  perDay: (count) => `रोज़ ${count} मुफ़्त मैसेज`,
  noLimit: 'कोई सीमा नहीं',
  limitHint: 'ज़्यादा से ज़्यादा 100। सीमा न रखनी हो तो 0 लिखें।',
  topics: 'सदस्य किस बारे में पूछ सकते हैं',
  noTopics: 'कुछ भी',
  topicsHint: '8 विषय तक, बीच में कॉमा लगाएँ।',
  saved: 'मैसेज सेटिंग सेव हो गई',
  storage: {
    title: 'चैट स्टोरेज',
    amount: (used, all) => `${all} में से ${used} भरा है`,
    hint: 'ग्रुप और सीधे मैसेज की फ़ोटो, फ़ाइलें, वॉइस नोट और वीडियो।',
    almostFull: 'लगभग भर गया है। जगह बनाने के लिए पुराना मीडिया हटाएँ।',
    full: 'भर गया है। जगह बनने तक कोई नया मीडिया नहीं भेज सकता।',
  },
  replies: {
    ...replies,
    words: (words) => `${words} लिखा हो`,
    noWords: 'आपके शब्दों वाला मैसेज',
    wordsHelp: 'तब जाता है, जब मैसेज में आपका चुना कोई शब्द हो।',
    whenHint: 'जब मैसेज में इनमें से कोई शब्द हो। बीच में कॉमा लगाएँ।',
    whenExample: 'दाम, फ़ीस, समय',
    reply: 'आपका जवाब',
    needWords: 'कम से कम एक शब्द लिखें',
    needReply: 'अपना जवाब लिखें',
    remove: 'यह जवाब हटाएँ',
    removeTitle: 'यह ऑटो जवाब हटाएँ?',
  },
};
