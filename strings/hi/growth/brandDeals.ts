import type { brandDeals as en } from '../../en/growth/brandDeals';
import type { HindiOf } from '../../HindiOf';

export const brandDeals = {
  status: { new: 'नई', negotiating: 'बात चल रही है', live: 'चालू', done: 'पूरी', declined: 'मना की' },
  decline: 'मना करें',
  replySubject: (brand) => `${brand}: आपका मैसेज`,
  replyBody: (name) => `नमस्ते${name ? ` ${name}` : ''},\n\nलिखने के लिए शुक्रिया।\n\n`,
  deals: {
    enquiry: 'ब्रांड की रिक्वेस्ट',
    noBudget: 'बजट नहीं बताया',
    brief: 'उन्हें क्या चाहिए',
    contact: 'संपर्क',
    email: 'ईमेल',
    gstin: 'GSTIN',
    reply: 'जवाब दें',
    writeMail: 'ईमेल लिखें',
    noMailApp: 'कोई ईमेल ऐप नहीं खुल पाया।',
    accept: 'हाँ कहें',
    acceptHint: 'हाँ कहने से बात शुरू होती है। अभी कुछ तय नहीं होता।',
    counter: 'मोलभाव करें',
    counterText: 'ऑफ़र के लिए शुक्रिया। इस काम के लिए मेरी फ़ीस होगी ₹',
    markAgreed: 'डील तय हुई',
    markDone: 'काम पूरा हुआ',
    messages: 'मैसेज',
    backToCard: 'रिक्वेस्ट पर लौटें',
  },
} satisfies HindiOf<typeof en>;
