import type { moderation as en } from '../en/moderation';
import type { HindiOf } from '../HindiOf';

export const moderation: HindiOf<typeof en> = {
  action: {
    hold: 'रोकी गई',
    remove: 'हटाया गया',
    block: 'ब्लॉक',
    mute: 'म्यूट',
    unmute: 'म्यूट हटा',
    warn: 'चेतावनी',
    ban: 'बैन',
    allow: 'मंज़ूर',
  },
  appeal: 'अपील करें',

  appealTitle: 'हम फिर से क्यों देखें?',
  appealPlaceholder: 'हमें क्या पता होना चाहिए',
  appealMax: 1000,
  appealCount: (length, most) => `${length} / ${most}`,
  appealWait: 'टीम के पास दो दिन हैं। उसके बाद zelmora तय करेगा।',
  appealOnce: 'अपील एक ही बार हो सकती है।',
  appealSend: 'भेजें',
  appealStatus: {
    upheld: 'फ़ैसला वही रहा',
    reversed: 'वापस लिया गया',
    platform: 'अब zelmora तय करेगा',
  },
  because: (reason) => `वजह: ${reason}`,
  what: (action, subject, date) => `${subject} · ${action} · ${date}`,
  subjects: { message: 'पोस्ट', member: 'आप' },

  page: {
    purpose: 'यहाँ आपके बारे में क्या तय हुआ। हर फ़ैसले पर आप एक बार अपील कर सकते हैं।',
    happened: (action, date) => `${date} · ${action}`,
    appealed: (date) => `${date} को अपील की`,
    decisionBy: (date) => `फ़ैसला ${date} तक`,
    replyHere: 'जवाब यहीं दिखेगा।',
    inReview: 'देखा जा रहा है',
    sent: 'आपकी अपील मिल गई',
    none: 'आपके बारे में कुछ तय नहीं हुआ',
    noneBody: 'आपकी कोई पोस्ट रोकी या हटाई जाए, तो यहाँ अपील कर सकते हैं।',
  },
};
