import type { requests as en } from '../../en/inbox/requests';
import type { HindiOf } from '../../HindiOf';

export const requests: HindiOf<typeof en> = {
  savedReplies: 'सेव किए जवाब',
  noSavedReplies: 'आपके भेजे जवाब अगली बार के लिए यहाँ रहेंगे।',
  priorityQuestion: (credits) => `प्रायोरिटी सवाल · ${credits} क्रेडिट`,
  priorityDue: (left) => `जवाब के लिए ${left} बाकी`,
  priorityLabel: 'प्रायोरिटी',
  answerThis: 'इसका जवाब दें',
  refundShort: 'लौटाएँ',
  refundMeta: (first, credits) => `${first} को ${credits} क्रेडिट वापस ${credits === 1 ? 'मिलेगा' : 'मिलेंगे'}`,
  refundAsk: 'क्रेडिट वापस करें?',
  refundBody: (first, credits) =>
    `${first} को ${credits} क्रेडिट वापस ${credits === 1 ? 'मिलेगा' : 'मिलेंगे'} और इस सवाल से आपकी कमाई नहीं होगी। जवाब आप फिर भी दे सकते हैं।`,
  refundDone: (first) => `${first} को क्रेडिट वापस मिल गए`,
  replyTo: (first) => `${first} को जवाब दें`,
  seenAt: (time) => `देखा · ${time}`,
  threadEmpty: (first) => `${first} को पहला मैसेज लिखें`,
  threadEmptyBody: 'यह चैट दूसरे मेंबर नहीं देख सकते।',
  foldCard: 'कार्ड छोटा करें',
  sendReply: 'भेजें',
  openThread: 'चैट खोलें',
  notSentTo: (first, why) => `${first} को नहीं गया। ${why}`,
  autoSendOff: 'अपने आप भेजना बंद है',
};
