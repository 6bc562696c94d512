/*
 * Holds Hindi texts for managing a community's team: roles, permissions, groups and removal. Role
 * and permission labels are looked up by identifier, so their keys must match the identifiers used
 * elsewhere and only the values are translated. Longer hints spell out what team members may do
 * and what happens to their scheduled work, so a change in those rules needs a change here.
 */
import type { team as en } from '../en/team';
import type { HindiOf } from '../HindiOf';

/**
 * The dotted permission keys need their quotes, because a dot cannot appear in a bare property
 * name.
 */
export const team: HindiOf<typeof en> = {
  title: 'टीम',
  you: '(आप)',
  roles: { owner: 'मालिक', moderator: 'मॉडरेटर', content_manager: 'कंटेंट मैनेजर' },
  ownerScope: 'सब कुछ',
  nothing: 'अभी कुछ नहीं',
  permissionLabels: {
    'posts.manage': 'पोस्ट',
    'members.manage': 'मेंबर',
    'moderation.review': 'रुकी पोस्ट और रिपोर्ट',
    'moderation.rules': 'नियम',
    'courses.manage': 'कोर्स',
    'products.manage': 'दुकान और इवेंट',
    'orders.manage': 'ऑर्डर और रिफ़ंड',
    'settings.manage': 'सेटिंग',
    'inbox.manage': 'आपको आए मैसेज',
    'consult.manage': 'पेड चैट',
    'submissions.review': 'जमा हुए टास्क',
    'programs.manage': 'प्रोग्राम',
  },
  alone: 'अभी आप इसे अकेले चलाते हैं',
  add: 'टीम में जोड़ें',
  addTitle: 'आपकी मदद कौन करेगा?',
  addSub: 'इस नंबर से उनका zelmora अकाउंट होना चाहिए।',
  phone: 'फ़ोन नंबर',
  role: 'रोल',
  can: 'वे क्या कर सकते हैं',
  pickOne: 'कम से कम एक काम चुनें।',
  canAlways:
    'टीम में हर कोई सभी ग्रुप में पोस्ट कर सकता है, लाइव जा सकता है, आपके नाम से रील और टेस्ट पब्लिश कर सकता है, और देख सकता है कि इवेंट और कोर्स में कौन है।',
  groups: 'ग्रुप',
  groupsHint:
    'रोकी गई पोस्ट, जुड़ने की रिक्वेस्ट, क्लास और ग्रुप की सेटिंग: सिर्फ़ इन्हीं ग्रुप में। बाकी सब पूरी कम्युनिटी के लिए है, और पढ़ वे सभी ग्रुप सकते हैं।',
  allGroups: 'सभी ग्रुप में',
  save: 'बदलाव सेव करें',
  saved: 'सेव हो गया',
  remove: 'टीम से हटाएँ',
  // Phrased as a question, since the separate body and the confirming label complete the dialog.
  removeTitle: (name) => `${name} को टीम से हटाएँ?`,
  removeBody:
    'उनकी शेड्यूल की हुई पोस्ट, रील और लाइव सेशन आपके फ़ैसले तक रुके रहेंगे। उनके कूपन कोड तब तक चलेंगे जब तक आप उन्हें बंद न करें।',
  removeYes: 'हटाएँ',
  // The sentence avoids a gendered verb, so it fits any name.
  removed: (name) => `${name} अब टीम में नहीं`,
};
