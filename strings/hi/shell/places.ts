/*
 * Holds Hindi texts for the main places of the app: the tab labels, the switching and empty states
 * around them, and the home page. Larger member totals pass through grouped, while small counts
 * are inserted directly. The two role notes on the home page contain paired double asterisks and
 * currently have identical wording, so a change to one usually belongs in the other.
 */
import type { five as enFive, home as enHome, tabs as enTabs } from '../../en/shell/places';
import { grouped } from '../../grouped';
import type { HindiOf } from '../../HindiOf';

export const tabs: HindiOf<typeof enTabs> = {
  home: 'होम',
  feed: 'फ़ीड',
  community: 'कम्युनिटी',
  chats: 'मैसेज',
  me: 'मैं',
  moderation: 'मॉडरेट',
  reels: 'रील्स',
  manage: 'मैनेज',
};

export const five: HindiOf<typeof enFive> = {
  switchWord: 'बदलें',
  // The full stop after the name separates it from the action that follows, so the name and the
  // instruction read as two sentences.
  aSwitch: (name) => `${name}। कम्युनिटी बदलें`,
  aView: 'पोस्ट या रील्स',
  posts: 'पोस्ट',
  reels: 'रील्स',
  reelsTitle: 'आपकी रील्स',
  reelsAccent: 'रील्स',
  find: 'कम्युनिटी खोजें',
  suggested: 'शायद आपको पसंद आएँ',
  communityEmptyTitle: 'आपकी कम्युनिटी यहाँ दिखेंगी',
  communityEmptyBody: 'किसी एक से जुड़ें, उसकी पोस्ट, इवेंट और लोग यहीं मिलेंगे।',
  chatsEmptyTitle: 'अभी कोई मैसेज नहीं',
  chatsEmptyBody: 'किसी कम्युनिटी से जुड़ें, फिर वहाँ सबसे चैट करें और क्रिएटर को मैसेज भेजें।',
  moderation: 'मॉडरेट',
  moderationMeta: 'जो पोस्ट, रिपोर्ट और जुड़ने की रिक्वेस्ट आपका इंतज़ार कर रही हैं',
  manage: 'मैनेज',
  // Inserted without grouping; the noun does not change with the count.
  manageMeta: (count) => `${count} कम्युनिटी`,
  findMore: 'और भी है',
  today: 'आज',
  paidQuestion: 'पेड सवाल',
  reply: 'जवाब दें',
  // The argument is a finished duration such as a number with its unit, because no unit is added
  // here.
  replyIn: (left) => `${left} में जवाब दें`,
};

export const home: HindiOf<typeof enHome> = {
  search: 'खोजें',
  create: 'बनाएँ',
  // Expects the raw number, since the grouping is done here.
  members: (count) => `${grouped(count)} सदस्य`,
  open: 'खोलें',
  joined: 'आज जुड़े',
  nextAllDoneTitle: 'करने को अभी कुछ नहीं',
  nextAllDoneMeta: 'नई पोस्ट, ऑर्डर और सवाल यहाँ दिखेंगे।',
  youModerate: 'आप यहाँ मॉडरेटर हैं',
  youPostFor: 'आप यहाँ पोस्ट करते हैं',
  moderatorNote: 'आप **वह कर सकते हैं जिसकी इजाज़त क्रिएटर ने दी है**। बाकी काम क्रिएटर के पास रहते हैं।',
  contentManagerNote: 'आप **वह कर सकते हैं जिसकी इजाज़त क्रिएटर ने दी है**। बाकी काम क्रिएटर के पास रहते हैं।',
  // A single community drops the number and reads "आपकी कम्युनिटी", while 3 gives "आपकी 3
  // कम्युनिटी". Zero takes the numbered form.
  yourCommunities: (count) => (count === 1 ? 'आपकी कम्युनिटी' : `आपकी ${count} कम्युनिटी`),
  moderatorFor: (creator) => `मॉडरेटर · ${creator}`,
  contentManagerFor: (creator) => `कंटेंट मैनेजर · ${creator}`,
  heldPosts: 'रोकी गई पोस्ट',
  // Declares no parameter, so the label stays the same whatever count a caller passes.
  reportsN: () => 'रिपोर्ट',
  joinAsks: 'जुड़ने की रिक्वेस्ट',
  // There is no zero branch, so 0 would read as a request to check nothing; reviewNone is the
  // separate wording without a number.
  reviewN: (count) => `${count} की जाँच करें`,
  reviewNone: 'खोलें',
  writePost: 'पोस्ट लिखें',
  openManage: 'मैनेज करें',
};
