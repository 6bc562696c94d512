import type { mineSearch as en } from '../en/mineSearch';
import type { HindiOf } from '../HindiOf';

export const mineSearch: HindiOf<typeof en> = {
  placeholder: 'कम्युनिटी, पोस्ट और लोग खोजें',
  newest: (count) => `सबसे नई ${count} पोस्ट`,
  open: 'खोलें',
  view: 'देखें',
  postsBy: (name) => `${name} की पोस्ट`,
  noPostsBy: (name) => `आपके ग्रुप में ${name} की कोई पोस्ट नहीं`,
  nothingFor: (term) => `“${term}” के लिए कुछ नहीं मिला`,
  nothingHint: 'छोटा शब्द लिखकर देखें।',
  noCommunities: 'अभी कोई कम्युनिटी नहीं',
  alreadyIn: 'आप इनमें पहले से हैं',
  noneInTopic: 'इस विषय पर अभी कोई कम्युनिटी नहीं',
  allTopics: 'सभी विषय देखें',
  communities: 'कम्युनिटी',
  whatsOn: 'क्या चल रहा है',
  whatsOnMeta: 'इवेंट, क्लास और कॉल',
  allResults: 'सारे नतीजे',
};
