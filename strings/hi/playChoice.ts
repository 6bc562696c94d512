import type { playChoice as en } from '../en/playChoice';
import type { HindiOf } from '../HindiOf';

export const playChoice: HindiOf<typeof en> = {
  title: 'पेमेंट कैसे करना चाहेंगे?',
  purpose: 'दोनों तरीकों से आपको वही चीज़ मिलेगी।',
  play: 'Google Play',
  playMeta: 'आपके Google अकाउंट में सेव तरीके से',
  upi: 'UPI, कार्ड या नेट बैंकिंग',
  upiMeta: 'सीधे zelmora को',
  priceLabel: (price) => `दाम ${price}`,
  retry: 'Google Play से संपर्क नहीं हो पाया। थोड़ी देर में फिर से कोशिश करें।',
  undecided: 'पेमेंट शुरू नहीं हो पाया। इंटरनेट देखकर फिर से कोशिश करें।',
  priceTooLow: 'Google Play इतनी छोटी रकम नहीं ले सकता, इसलिए इसे ऐप में नहीं ख़रीदा जा सकता।',
  notHere: 'इसे अभी ऐप में नहीं ख़रीदा जा सकता।',
};
