/*
 * Holds Hindi texts for search results and for the wide search layout. The shell object takes wide
 * from here, while find is exported separately. Topic names come from the shared topicWords, which
 * onboarding uses too, so both places show the same words.
 */
import type { find as enFind, wide as enWide } from '../../en/shell/find';
import type { HindiOf } from '../../HindiOf';
import { topicWords } from '../topicWords';

export const find: HindiOf<typeof enFind> = {
  clear: 'खोज मिटाएँ',
  join: 'जुड़ें',
  topics: topicWords,
  // No singular branch is needed: the noun is the same for 1 and for 5.
  postsN: (count) => `${count} पोस्ट`,
  groupsN: (count) => `${count} ग्रुप`,
  // People need two forms, since the singular is a different word: 1 gives "1 व्यक्ति" and 4 gives
  // "4 लोग". Zero takes the plural.
  peopleN: (count) => (count === 1 ? '1 व्यक्ति' : `${count} लोग`),
  held: 'जाँच के लिए रुकी है',
  untitledPost: 'बिना टेक्स्ट की पोस्ट',
  archived: 'आर्काइव में',
  notJoined: 'आप नहीं जुड़े',
  you: 'आप',
  roleCreator: 'क्रिएटर',
  roleTeam: 'टीम',
  roleMember: 'मेंबर',
  roles: { moderator: 'मॉडरेटर', content_manager: 'कंटेंट मैनेजर' },
  postsVerb: 'पोस्ट',
};

export const wide: HindiOf<typeof enWide> = {
  find: 'कम्युनिटी खोजें',
  // Both parts are joined as given, so the member count needs its noun already attached.
  membersTopic: (members, topic) => `${members} · ${topic}`,
};
