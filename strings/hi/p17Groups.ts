import type { p17Groups as en } from '../en/p17Groups';
import { grouped } from '../grouped';
import type { HindiOf } from '../HindiOf';

const busy = (postsPerWeek: number) => {
  if (postsPerWeek >= 7) return `रोज़ ${Math.round(postsPerWeek / 7)} पोस्ट`;
  const perWeek = Math.round(postsPerWeek);
  return perWeek < 1 ? '' : `हफ़्ते में ${perWeek} पोस्ट`;
};

export const p17Groups: HindiOf<typeof en> = {
  busy,
  languagesLabel: 'भाषाएँ',
  settings: {
    change: 'बदलें',
    paidStays: 'मेंबर पैसे देकर आते हैं। पेड ग्रुप पेड ही रहता है।',
    paidHint: 'मेंबर पैसे देकर आते हैं। इसे मुफ़्त कर सकते हैं; मुफ़्त ग्रुप फिर पेड नहीं हो सकता।',
    makeFree: 'मुफ़्त करें',
    makeFreeTitle: (group) => `${group} को मुफ़्त करें?`,
    makeFreeBody:
      'कम्युनिटी में कोई भी इससे जुड़ सकेगा। मेंबर के प्लान रिन्यू नहीं होंगे, इसलिए किसी से फिर पैसे नहीं कटेंगे। वे ग्रुप में बने रहेंगे, और जो दे चुके हैं वह वापस नहीं होगा। इसे फिर पेड नहीं कर सकते: पेड ग्रुप चाहिए तो नया बनाएँ।',
    makeFreeRead: 'जो भी जुड़ेगा, वह मेंबर का अब तक लिखा सब कुछ पढ़ सकेगा।',
    makeFreeCourses: 'जो कोर्स सिर्फ़ इसी ग्रुप के साथ मिलता है, वह भी मुफ़्त हो जाएगा। बेचना हो, तो पहले उसका दाम रखें।',
    makeFreeYes: 'मुफ़्त कर दें',
    makeFreeNo: 'पेड रहने दें',
    makingFree: 'मुफ़्त कर रहे हैं…',
    madeFree: 'ग्रुप अब मुफ़्त है। मेंबर को बता दिया कि उनके प्लान रुक गए।',
    freeStaysFree: 'मुफ़्त ग्रुप पेड नहीं हो सकता। पैसे लेने हैं तो नया पेड ग्रुप बनाएँ।',
    typeTitle: 'ग्रुप कैसा हो',
    typeSub: 'कौन पोस्ट करे और कौन आ सके',
    types: {
      public: { title: 'सब चैट करते हैं', meta: 'हर मेंबर पोस्ट कर सकता है। आप पोस्ट रोक सकते हैं।' },
      broadcast: { title: 'चैनल', meta: 'सिर्फ़ आप पोस्ट करते हैं। मेंबर पढ़ते और रिऐक्ट करते हैं।' },
      private: {
        title: 'पूछकर जुड़ें',
        meta: 'लोग रिक्वेस्ट भेजते हैं और आप मंज़ूर करते हैं। पहले कोई भी जुड़ सकता था, तो अब रिक्वेस्ट भेजनी होगी।',
      },
    },
    endsOn: 'आख़िरी दिन',
    noEnd: 'कोई आख़िरी दिन नहीं',
    endsHelp: 'इस दिन के बाद ग्रुप आर्काइव हो जाता है। पुराने मैसेज रहते हैं, और आप इसे वापस ला सकते हैं।',
    endsPaidToo: 'इसके प्लान भी ख़त्म हो जाते हैं। बाद में वापस लाने पर मेंबर को फिर से जुड़ना और पेमेंट करना होगा।',
    applications: 'आवेदन',
    questions: 'आवेदन करने वालों से सवाल',
    applyBy: 'आवेदन की आख़िरी तारीख़',
    applyByNone: 'कोई आख़िरी तारीख़ नहीं',
    applyByHelp: 'इसके बाद कोई आवेदन नहीं भेज सकता',
    place: 'जगह',
    placePlaceholder: 'कोई शहर, या ऑनलाइन',
    placeHelp: 'ग्रुप कहाँ मिलता है',
    callFirst: 'फ़ैसले से पहले छोटी कॉल',
    callFirstHelp: 'आवेदन करने वालों को आपके पढ़ने और फ़ैसले के बीच कॉल का स्टेप दिखता है',
  },
  about: {
    photosFiles: 'फ़ोटो और फ़ाइलें',
    shared: (count) => `${grouped(count)} शेयर हुईं`,
    sharedNone: 'अभी कुछ शेयर नहीं हुआ',
  },
  mastermind: {
    applyBy: (date) => `${date} तक आवेदन करें`,
    closes: (date) => `${date} को बंद होगा`,
    closed: (date) => `${date} को बंद हुआ`,
    closedOn: (date) => `आवेदन ${date} को बंद हो गए`,
    closedButton: 'आवेदन बंद हैं',
    members: (count) => `${count} सदस्य`,
    where: (place) => `${place} में मिलते हैं`,
    callStep: 'छोटी कॉल',
    callMeta: 'यह देखने के लिए कि बात बनती है या नहीं',
  },
  application: {
    see: 'अपना आवेदन देखें',
    sentOn: (date) => `${date} को भेजा`,
    read: 'पढ़ा',
    reviewMeta: 'अभी पढ़ रहे हैं',
    callStep: 'छोटी कॉल',
    callMeta: 'अगर बात बनती लगे',
    callAsked: (date) => `${date} को माँगी`,
    callHead: (name) => `${name} ने छोटी कॉल के लिए कहा है`,
    callFor: (group) => `${group} के लिए कॉल`,
    inHead: (group) => `आप ${group} में आ गए`,
    inBody: 'ग्रुप खोलें और सबको नमस्ते कहें।',
    notHead: 'इस बार नहीं',
    againOn: (date) => `${date} से आप फिर आवेदन कर सकते हैं।`,
    againNow: 'आप अभी फिर आवेदन कर सकते हैं।',
    openGroup: 'ग्रुप खोलें',
    message: (name) => `${name} को मैसेज करें`,
    meanAccepted: 'आप ग्रुप में हैं',
    meanNot: '7 दिन बाद फिर आवेदन करें',
    yourAnswer: 'आपका जवाब',
    noQuestion: 'आप क्यों जुड़ना चाहते हैं',
    noAnswer: 'आपने कोई जवाब नहीं लिखा।',
    emptyTitle: 'अभी कोई आवेदन नहीं',
    emptyBody: (name) => `आवेदन करने पर यहाँ दिखेगा कि वह कहाँ पहुँचा: भेजा, ${name} ने पढ़ा, और फ़ैसला।`,
    emptyClosed: (date) => `आवेदन ${date} को बंद हो गए। अभी आवेदन नहीं कर सकते।`,
    applyByLine: (date) => `${date} तक आवेदन करें।`,
  },
};
