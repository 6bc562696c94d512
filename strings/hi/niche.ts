import type { niche as en } from '../en/niche';
import type { HindiOf } from '../HindiOf';

export const niche: HindiOf<typeof en> = {
  memberBodyGroups: (name) =>
    name
      ? `किसी भी ग्रुप में ${name} के पोस्ट किए रेसिपी कार्ड यहाँ दिखते हैं, नए पहले।`
      : 'किसी भी ग्रुप में पोस्ट हुए रेसिपी कार्ड यहाँ दिखते हैं, नए पहले।',
  question: {
    caption: 'आपके बारे में',
    save: 'सेव करें',
    later: 'अभी नहीं',
    change: 'बदलें',
    seen: (creator) => `आपका जवाब सिर्फ़ ${creator} और टीम को दिखता है।`,
  },
  tileNames: {
    trading_finance: { shop: 'टूल और शीट' },
    careers: { shop: 'टेम्पलेट', events: 'वर्कशॉप' },
    music_dance: { shop: 'नोट्स और ट्रैक' },
    gaming: { learn: 'गाइड' },
  },
  widget: {
    endsIn: (time) => `${time} में ख़त्म`,
    paidTitle: (group) => `${group} के लिए पेड एक्सेस चालू करें`,
    paidBody: (price) => `ग्रुप तैयार है। चालू करते ही सदस्य ${price} महीने में जुड़ सकेंगे।`,
    paidAction: 'चालू करें',
    minutes: (minutes) => `${minutes} मिनट`,
    stepsDone: (done, total) => `${total} में से ${done} पूरे`,
    openPlan: 'प्लान खोलें',
    checkinDue: (weekday) => `चेक-इन: ${weekday}`,
  },
  closest: {
    title: (topic) => `लगता है, बात ${topic} की है`,
    noneTitle: 'आपकी कम्युनिटी किस बारे में है?',
    asks: (question) => `नए मेंबर से पूछा जाएगा: ${question}`,
    use: 'यही रखें',
    pick: 'चुनें',
  },
  summary: {
    none: 'आपके विषय में नए मेंबर से कुछ नहीं पूछा जाता, इसलिए जवाब नहीं हैं।',
    empty: 'अभी किसी ने जवाब नहीं दिया',
  },
  plus: {
    forNiche: (word) => `${word} के लिए`,
    cookAlong: { label: 'साथ पकाएँ', hint: 'वीडियो पर मिलकर पकाएँ' },
    onlineEvent: { label: 'ऑनलाइन इवेंट', hint: 'सीट बुक करके वीडियो पर मिलें' },
    doubtClass: { label: 'डाउट क्लास', hint: 'सवालों के जवाब लाइव दें' },
  },
};
