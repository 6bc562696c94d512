import type { authCalm as en } from '../en/authCalm';
import type { HindiOf } from '../HindiOf';

export const authCalm: HindiOf<typeof en> = {
  or: 'या',
  next: 'आगे',
  optional: 'चाहें तो',
  comingSoon: 'जल्द आ रहा है',
  topicsTitle: 'आपको क्या पसंद है?',
  topicsAccent: '',
  topicsLine: 'कुछ चुनें। हम वैसी ही कम्युनिटी दिखाएँगे।',
  topicsNeed: 'कम से कम एक चुनें।',
  startLead: 'चैट, क्लास और इवेंट, उन लोगों के साथ जिन्हें वही पसंद है जो आपको।',
  startAsk: 'आप यहाँ क्या करना चाहेंगे?',
  joinTitle: 'कम्युनिटी से जुड़ें',
  joinOne: (community) => `${community} से जुड़ें`,
  joinLine: 'क्रिएटर को फ़ॉलो करें, बात करें, सीखें',
  createTitle: 'अपनी कम्युनिटी बनाएँ',
  createLine: 'सिखाएँ, इवेंट रखें और कमाएँ',
  welcomeTitle: (name) => (name ? `नमस्ते, ${name}।` : 'नमस्ते।'),
  welcomeLine: 'आप साइन इन हो गए। कहाँ से शुरू करें?',
  lookAround: 'पहले थोड़ा देख लूँ',
};
