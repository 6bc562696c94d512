import type { polishL as en } from '../en/polishL';
import type { HindiOf } from '../HindiOf';

export const polishL: HindiOf<typeof en> = {
  moodLine: (mood) => `माहौल: ${mood}`,
  tabsMean: 'इन शब्दों का मतलब',
  heldMeans: 'आपके फ़ैसले तक किसी को नहीं दिखेगी',
  appealsMeans: 'किसी ने अपील की है',
  reportsMeans: 'मेंबरों ने इसके बारे में बताया',
  joinsMeans: 'कोई ग्रुप में आना चाहता है',
  repeatOffender: 'म्यूट, चेतावनी या हटाना',
  notNow: 'अभी नहीं',
  on: 'चालू',
  variantsPurpose: 'साइज़, रंग और हर एक का स्टॉक।',
  comingSoon: 'जल्द आ रहा है',
  purchasesCrumb: 'ख़रीदारी',
  invoicePurpose: 'आपका पेमेंट और उसका इनवॉइस।',
  linksPurpose: 'इन्हें वहाँ लगाएँ जहाँ लोग आपको पाते हैं। हर लिंक कम्युनिटी को जुड़ने के बटन के साथ खोलता है।',
  noOrderTitle: 'यह ऑर्डर नहीं मिला',
  noOrderInvoice: 'लिंक पुराना या किसी और अकाउंट का हो सकता है।',
  goToPurchases: 'ख़रीदारी देखें',
};
