import type * as en from '../../en/community/page';
import type { HindiOf } from '../../HindiOf';

export const page: HindiOf<typeof en.page> = {
  sections: 'इस पेज के हिस्से',
  more: 'और',
  about: 'परिचय',
  aboutCommunity: 'इस कम्युनिटी के बारे में',
  creator: 'क्रिएटर',
  newGroup: 'नया ग्रुप',
  archived: 'आर्काइव किए ग्रुप',
  invite: 'लोगों को बुलाएँ',
  bringFriends: (credits) => `दोस्तों को लाएँ · हर दोस्त पर ${credits} क्रेडिट`,
  inviteLine: (name) => `इस लिंक से कोई भी ${name} तक पहुँच सकता है।`,
  scan: 'जुड़ने के लिए स्कैन करें',
  copyLink: 'लिंक कॉपी करें',
  copyFailed: 'लिंक कॉपी नहीं हो पाया',
  shareLink: 'लिंक शेयर करें',
  pinned: 'पिन की हुई',
  preparing: 'तैयार हो रही है',
  reel: (title, views) => `${title || 'रील'}, ${views} बार देखी गई`,
  firstReel: 'अपनी पहली रील डालें',
  firstReelLine: (name) => `छोटे वीडियो से नए लोग ${name} तक आते हैं।`,
  noReels: 'अभी कोई रील नहीं',
  noReelsLine: (creator) => `${creator} के छोटे वीडियो यहाँ दिखेंगे।`,
};

export const circles: HindiOf<typeof en.circles> = { reels: 'रील्स' };

export const rest: HindiOf<typeof en.rest> = { share: 'शेयर करें', linkCopied: 'लिंक कॉपी हो गया' };
