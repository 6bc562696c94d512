import type * as en from '../../en/community/post';
import { field } from '../feed/writing';
import type { HindiOf } from '../../HindiOf';

export const talk: HindiOf<typeof en.talk> = {
  open: 'चैट खोलें',
  talkIn: (group) => `सबसे बात ${group} में करें।`,
};

export const post: HindiOf<typeof en.post> = {
  composer: field,
  ...talk,
  save: 'सेव करें',
  saveMeta: 'बाद में “मैं” में मिलेगी',
  share: 'शेयर करें',
  shareMeta: 'किसी को भेजें',
  reportMeta: (name) => (name ? `यह ${name} और zelmora तक जाएगी` : 'टीम इसे देखेगी'),
  pin: 'पिन करें',
  pinMeta: 'चैट में सबसे ऊपर रखें',
  move: 'दूसरी जगह ले जाएँ',
  moveMeta: 'किसी और ग्रुप या विषय में रखें',
  unarchiveMeta: 'चैट में वापस रखें',
  deleteForEveryone: 'सबके लिए हटाएँ',
};

export const scheduled: HindiOf<typeof en.scheduled> = {
  note: 'ये सिर्फ़ आपको और आपकी टीम को दिखती हैं।',
  when: (time) => `भेजने का समय: ${time}`,
  waits: 'आपके इंतज़ार में',
  edit: 'बदलें',
  postNow: 'अभी पोस्ट करें',
  cancelCta: 'रद्द करें',
  postToChannel: 'चैनल में पोस्ट करें',
};

export const wideC2: HindiOf<typeof en.wideC2> = {
  replyTo: (name) => `${name} को जवाब दें`,
};

export const membersPane: HindiOf<typeof en.membersPane> = {
  channelCan: 'आप पढ़ सकते हैं, रिऐक्ट और कमेंट कर सकते हैं।',
};

export const groupFeed: HindiOf<typeof en.groupFeed> = {
  mutedWhy: (strikes, days, why) => `${days} दिन में ${strikes} स्ट्राइक${why ? `: ${why}` : ''}`,
};
