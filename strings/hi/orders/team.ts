import type { team as en } from '../../en/orders/team';
import type { HindiOf } from '../../HindiOf';

export const team: HindiOf<typeof en> = {
  purpose: 'सदस्यों ने यहाँ जो भी ख़रीदा।',
  filters: {
    all: 'सभी',
    paid: 'पेमेंट हो गया',
    packed: 'पैक हो गए',
    shipped: 'रास्ते में',
    delivered: 'पहुँच गए',
    refunded: 'रिफ़ंड हुए',
  },
  none: 'अभी कोई ऑर्डर नहीं',
  noneBody: 'सदस्य यहाँ जो भी ख़रीदेंगे, वह यहाँ दिखेगा।',
  noneOfKind: 'ऐसा कोई ऑर्डर नहीं',
  older: 'पुराने ऑर्डर दिखाएँ',
  refund: 'रिफ़ंड करें',
  refundOf: (item, buyer) => `${item} का रिफ़ंड: ${buyer}`,
  close: 'बंद करें',
  reason: 'क्यों?',
  reasonHint: 'यह एक्टिविटी लॉग में दिखता है। ख़रीदार को नहीं भेजा जाता।',
  reasonMissing: 'कुछ शब्दों में वजह लिखें।',
  amount: 'रकम',
  amountHint: (rest) => `पूरे ${rest} लौटाने हों तो ख़ाली छोड़ दें।`,
  amountWrong: (rest) => `${rest} तक की रकम लिखें।`,
  giveAll: (rest) => `पूरे ${rest} लौटाएँ`,
  giveOther: (rest) => `बाकी ${rest} लौटाएँ`,
  give: (amount) => `${amount} लौटाएँ`,
  staleRefund: 'इस बीच इस ऑर्डर के पैसे लौटाए जा चुके हैं। देखें कि कितना बाकी है।',
  changedMeanwhile: (buyer) => `${buyer} ने यह ऑर्डर बदला है। पैक किया सामान और उस पर लिखा पता जाँच लें।`,
  sentMeanwhile: 'यह पार्सल इस बीच भेजा जा चुका है।',
  onSaleAgain:
    'जो भेजा नहीं गया, उसे तुरंत फिर से ख़रीदा जा सकेगा। टूट गया या खो गया? तो पहले उसे आर्काइव करें, या बाद में उसका स्टॉक बदल दें।',
  alsoEnds: 'रिफ़ंड के बाद ख़रीदार का एक्सेस भी बंद हो सकता है। रिफ़ंड वापस नहीं लिया जा सकता।',
  seatStays: (amount) =>
    `इस सीट के लिए ${amount} और दिए गए हैं। सीट बनी रहेगी। लौटाए गए पैसे फिर से नहीं देने होंगे। पूरा टिकट रद्द करना हो, तो मेहमानों की लिस्ट से रिफ़ंड करें।`,
  otherStays: (amount) => `इस काम के लिए ${amount} और दिए गए हैं। वे इसके साथ वापस नहीं जाएँगे।`,
  done: (amount, buyer) => `${buyer} को ${amount} वापस मिलेंगे`,
};
