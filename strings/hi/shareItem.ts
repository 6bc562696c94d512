import type { shareItem as en } from '../en/shareItem';
import type { HindiOf } from '../HindiOf';

export const shareItem: HindiOf<typeof en> = {
  share: 'शेयर करें',
  message: (title, creator) => (creator ? `${title}, ${creator} की ओर से` : title),
  linkTitle: 'शेयर किया लिंक',
  opening: 'लिंक खुल रहा है',
  home: 'होम पर जाएँ',
  joined: (name) => `आप ${name} से जुड़ गए`,
  joinedBody: 'सबको नमस्ते कहें, या पहले थोड़ा घूम लें।',
  linkOpened: 'जो लिंक आपने खोला',
  linkWasFor: (name) => `${name} ने आपको इसके लिए यहाँ भेजा।`,
  view: 'देखें',
  openApp: 'ऐप में खोलें',
  removed: (community) => `आपको ${community} से हटा दिया गया है।`,
  verbs: { book: 'बुक करें', joinGroup: 'ग्रुप देखें', ask: 'पूछें', buy: 'देखें और ख़रीदें' },
  starts: (when) => `${when} से शुरू`,
  members: (creator, members) => (members ? `${creator} · ${members}` : creator),
};
