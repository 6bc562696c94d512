import type { me as en } from '../en/me';
import type { HindiOf } from '../HindiOf';

export const me: HindiOf<typeof en> = {
  leaving: {
    part: 'अकाउंट',
    today: 'आज: आप हर जगह से साइन आउट हो जाते हैं',
    todayMeta: 'आपकी प्रोफ़ाइल किसी को नहीं दिखती',
    undo: (days) => `मन बदलने के लिए ${days} दिन`,
    undoMeta: (date) => `${date} तक साइन इन करें, सब वापस मिल जाएगा`,
    gone: (date) => `${date}: हमेशा के लिए ख़त्म`,
    goneMeta: 'उसके बाद कोई वापस नहीं ला सकता',
    whatGoes: 'क्या जाता है, क्या रहता है',
    memberships: () => 'आपकी सदस्यता और वहाँ के नाम',
    inCommunities: (count) => `${count} कम्युनिटी में`,
    posts: 'पोस्ट, कमेंट और मैसेज',
    courses: 'कोर्स में आपकी प्रगति और सर्टिफ़िकेट',
    invoices: 'आपके इनवॉइस रहते हैं',
    invoicesMeta: 'टैक्स कानून के लिए हमें उन्हें 8 साल रखना होता है',
    sureTitle: 'अपना अकाउंट हटाएँ?',
    sureBody: (date) => `आप अभी साइन आउट हो जाएँगे। ${date} तक साइन इन करने पर अकाउंट बना रहेगा।`,
    keep: 'अकाउंट रहने दें',
    blocked: (count) => `पहले ${count} काम पूरे करने हैं`,
    seeThem: 'देखें क्या',
    unclear: 'जवाब रास्ते में खो गया। हम पता कर रहे हैं कि काम हुआ या नहीं…',
    nothing: 'रास्ते में कुछ नहीं है',
    nothingBody: 'आप जब चाहें अपना अकाउंट हटा सकते हैं।',
    goOn: 'आगे बढ़ें',
    kinds: {
      plan: 'एक प्लान, जिसके लिए आप पैसे देते हैं',
      work: 'ऑर्डर पर बन रहा काम, जिसके पैसे रुके हैं',
      dispute: 'एक समस्या, जिस पर काम चल रहा है',
    },
    actions: { plan: 'रद्द करें', work: 'खोलें', dispute: 'देखें' },
    doneOf: (done, total) => `${total} में से ${done}`,
    scheduledTitle: 'आपका अकाउंट हटा दिया जाएगा',
    scheduledBody: (date) =>
      `यह ${date} को हटेगा। मन बदल जाए तो उससे पहले साइन इन करें, एक टच से भी, और अकाउंट बना रहेगा।`,
    close: 'ठीक है',
  },
  editProfile: 'प्रोफ़ाइल बदलें',
};
