import type { feed as en } from '../en/feed';
import { sending } from './feed/writing';
import { poll } from './feed/poll';
import { sched } from './feed/sched';
import { topic } from './feed/topic';
import { postLines } from './postLines';
import type { HindiOf } from '../HindiOf';

export const feed: HindiOf<typeof en> = {
  end: 'आपके चैनल की सारी पोस्ट यहीं तक',
  ...sending,
  ...postLines,
  react: 'पसंद करें',
  reactHint: 'और रिऐक्शन के लिए दबाकर रखें',
  reactTitle: 'रिऐक्ट करें',
  comments: {
    title: 'कमेंट',
    empty: 'अभी कोई कमेंट नहीं',
    emptyBody: 'कुछ अच्छा लिखें। शुरुआत आपसे।',
    placeholder: 'कमेंट लिखें',
    off: 'इस पोस्ट पर कमेंट बंद हैं।',
    replies: (count) => `${count} जवाब देखें`,
  },
  reply: 'जवाब दें',
  save: 'सेव करें',
  delete: 'हटाएँ',
  unpin: 'पिन हटाएँ',
  report: 'रिपोर्ट करें',
  addPhrase: 'इन शब्दों वाली पोस्ट रोकें',
  restrict: 'इनका पोस्ट करना रोकें',
  removeBan: 'इन्हें बैन करें',
  removeBanConfirm: (name) =>
    `${name} इस कम्युनिटी से हट जाएँगे और लौट नहीं पाएँगे। उनकी पोस्ट तब तक रहेंगी जब तक आप न हटाएँ।`,
  archive: 'आर्काइव करें',
  unarchive: 'वापस लाएँ',
  uploading: (percent) => `अपलोड हो रहा है, ${percent}%`,
  uploadLimit: (allowance, left) => `एक दिन में ${allowance} अपलोड कर सकते हैं। आज ${left} बाकी है।`,
  uploadLimitHint: 'कल फिर से पूरा मिलेगा।',
  sched,
  moreOptions: 'और विकल्प',
  allowComments: 'कमेंट',
  commentsDefault: (on) => (on ? 'इस ग्रुप में चालू' : 'इस ग्रुप में बंद'),
  silent: 'चुपचाप भेजें',
  silentHint: 'कोई अलर्ट नहीं जाएगा',
  pinAfter: 'भेजकर पिन करें',
  archiveAfter: 'बाद में आर्काइव करें',
  archiveHint: 'यह चैट से हट जाएगी; आप इसे वापस ला सकते हैं।',
  archiveNever: 'कभी नहीं',
  archiveChoices: [
    { hours: 24, label: '1 दिन बाद' },
    { hours: 72, label: '3 दिन बाद' },
    { hours: 168, label: '7 दिन बाद' },
  ],
  topic,
  pollTitle: 'नया पोल',
  poll,
  goLive: 'लाइव जाएँ',
};
