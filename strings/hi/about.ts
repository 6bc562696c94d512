import type { about as en } from '../en/about';
import type { HindiOf } from '../HindiOf';

export const about: HindiOf<typeof en> = {
  title: 'इस ग्रुप के बारे में',
  share: 'शेयर करें',
  shareGroup: (group, community) => (community ? `${community} के ग्रुप ${group} से जुड़ें` : `${group} से जुड़ें`),
  invite: 'बुलाएँ',
  seeHowToJoin: 'देखें कैसे जुड़ें',
  kinds: { public: 'ग्रुप चैट', broadcast: 'चैनल', private: 'प्राइवेट ग्रुप', premium: 'पेड ग्रुप' },
  people: 'लोग',
  roles: { creator: 'क्रिएटर', moderator: 'मॉडरेटर', content_manager: 'टीम' },
  pinned: 'पिन किए हुए',
  goodToKnow: 'काम की बातें',
  everyonePosts: 'हर मेंबर पोस्ट कर सकता है',
  teamPosts: (name) => `पोस्ट सिर्फ़ ${name} और टीम की`,
  aliases: 'मेंबर को आपका नाम नहीं, एक नंबर दिखता है',
  knownAs: (alias) => `मेंबर को आपका नाम “${alias}” दिखता है`,
  names: 'मेंबर को आपका नाम दिखता है',
  since: (date) => `${date} को शुरू हुआ`,
  ends: (date) => `${date} को ख़त्म होगा`,
};
