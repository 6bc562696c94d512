import type { mineSearch as en } from '../en/mineSearch';
import type { HindiOf } from '../HindiOf';

export const mineSearch: HindiOf<typeof en> = {
  placeholder: 'कम्युनिटी, पोस्ट और लोग खोजें',
  postsN: (count) => `${count} पोस्ट`,
  groupsN: (count) => `${count} ग्रुप`,
  peopleN: (count) => (count === 1 ? '1 व्यक्ति' : `${count} लोग`),
  held: 'जाँच के लिए रुकी है',
  untitledPost: 'बिना टेक्स्ट की पोस्ट',
  archived: 'आर्काइव में',
  notJoined: 'आप नहीं जुड़े',
  open: 'खोलें',
  view: 'देखें',
  you: 'आप',
  roleCreator: 'क्रिएटर',
  roleTeam: 'टीम',
  roleMember: 'मेंबर',
  roles: { moderator: 'मॉडरेटर', content_manager: 'कंटेंट मैनेजर' },
  postsVerb: 'पोस्ट',
  postsBy: (name) => `${name} की पोस्ट`,
  noPostsBy: (name) => `आपके ग्रुप में ${name} की कोई पोस्ट नहीं`,
  nothingFor: (term) => `“${term}” के लिए कुछ नहीं मिला`,
  noCommunities: 'अभी कोई कम्युनिटी नहीं',
  communities: 'कम्युनिटी',
  whatsOn: 'क्या हो रहा है',
  whatsOnMeta: 'इवेंट, क्लास और कॉल',
  allResults: 'सारे नतीजे',
};
