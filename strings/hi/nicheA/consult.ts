import type { consult as en } from '../../en/nicheA/consult';
import type { HindiOf } from '../../HindiOf';
import { reports } from './reports';
import { endChat } from './endChat';

export const consult: HindiOf<typeof en> = {
  ...reports,
  guidance: 'रीडिंग सिर्फ़ सलाह है। यह डॉक्टर, वकील या पैसों के सलाहकार की जगह नहीं लेती।',
  chatLine: (rate) => `चैट · ${rate}/मिनट`,
  paidWith: 'क्रेडिट से पेमेंट',
  minFree: (time) => `पहले ${time.replace('min', 'मिनट').replace(/s$/, 'सेकंड')} मुफ़्त`,
  minMinimum: (minutes) => `कम से कम ${minutes} मिनट`,
  lowLine: (minutes, price) => `चैट के कम से कम ${price} लगते हैं (${minutes} मिनट)। आपके पास इतने क्रेडिट नहीं हैं।`,
  leaveRequest: 'रिक्वेस्ट भेजें',
  requestLeft: 'रिक्वेस्ट पहुँच गई। अपनी बात यहाँ लिखें।',
  addCredits: 'क्रेडिट जोड़ें',
  backToChat: 'अपनी चैट पर लौटें',
  startChat: 'चैट शुरू करें',
  lengthMinutes: (minutes) => `${minutes} मिनट`,
  lengthMeta: (price, least) => (price === '₹0' ? 'मुफ़्त' : least ? `${price}, चैट का सबसे कम दाम` : price),
  lowBalance: (need, balance) => `इसमें ${need} क्रेडिट लगते हैं, आपके पास ${balance} हैं।`,
  paidChatIn: (community) => (community ? `${community} में पेड चैट` : 'पेड चैट'),
  topUpTitle: 'क्रेडिट जोड़ें और बात जारी रखें',
  topUpBody: (seconds, name) =>
    seconds < 120
      ? `${name} के साथ आपके क्रेडिट ${seconds} सेकंड और चलेंगे।`
      : `${name} के साथ आपके क्रेडिट ${Math.floor(seconds / 60)} मिनट और चलेंगे।`,
  moreMinutes: (minutes) => `${minutes} मिनट और`,
  addAmount: (amount) => `${amount} जोड़ें`,
  endChat,
};
