import type { modMarket as en } from '../en/modMarket';
import type { HindiOf } from '../HindiOf';

export const modMarket: HindiOf<typeof en> = {
  howYouGet: 'यह आपको कैसे मिलेगा',
  shop: {
    all: 'सब',
    products: 'सामान',
    picks: 'पसंद',
    courses: 'कोर्स',
    empty: 'दुकान में अभी कुछ नहीं',
    emptyBody: 'क्रिएटर जो बेचेंगे, वह यहाँ दिखेगा।',
    fssai: (numbers) => `खाने की चीज़ें FSSAI लाइसेंस ${numbers} के तहत बिकती हैं।`,
  },
  product: {
    withGst: 'दाम, सभी टैक्स सहित',
    comesOff: (amount) => `पेमेंट के समय ${amount} की छूट`,
    quantity: 'कितने चाहिए',
    chooseFirst: (option) => `पहले चुनें: ${option}`,
    addFor: (amount) => `डालें · ${amount}`,
    care: (care) => `देखभाल: ${care}`,
    steps: {
      pay: 'आप पेमेंट करें',
      payLine: 'UPI, कार्ड या नेट बैंकिंग से',
      order: 'आप ऑर्डर करें',
      packs: (name) => `${name || 'क्रिएटर'} के यहाँ पैक होगा`,
      arrives: 'आप तक पहुँचेगा',
      arrivesLine: 'मिलने के बाद 7 दिन तक लौटा सकते हैं।',
      yours: 'यह आपका हुआ',
    },
    otherBag: 'नया बैग शुरू करें?',
    otherBagBody: (name) => `${name ?? 'दूसरी दुकान'} से चुनी चीज़ें हट जाएँगी।`,
    newBag: 'नया बैग शुरू करें',
    onlyThis: (variant) => `सिर्फ़ ${variant}?`,
    alsoInBag: (variants) => `आपके बैग में यह ${variants} में भी है।`,
    only: (variant) => `सिर्फ़ ${variant}`,
    keepAll: 'सब रखें',
    retired: 'अब नहीं बिकता',
    retiredBody: 'यह अब दुकान में नहीं है।',
    retiredYours: 'यह अब दुकान में नहीं है। आपका ख़रीदा हुआ आपका ही रहेगा।',
  },
};
