import type { dm as en } from '../en/dm';
import { direct } from './feed/writing';
import type { HindiOf } from '../HindiOf';
import { autoAnswer } from './aiReply/autoAnswer';
import { askDraft } from './market/askDraft';

export const dm: HindiOf<typeof en> = {
  ...direct,
  ...autoAnswer,
  title: 'मैसेज',
  priority: (credits) => `प्रायोरिटी · ${credits} क्रेडिट`,
  paying: 'पेमेंट हो रहा है…',
  paidNotConfirmed:
    'बैंक ने पेमेंट की पुष्टि नहीं की, इसलिए आपका मैसेज नहीं गया। पेमेंट कर दिया हो तो थोड़ा रुककर फिर दबाएँ: आ चुके क्रेडिट पहले लगेंगे।',
  sending: 'भेज रहे हैं…',
  typing: 'टाइपिंग…',
  write: (first) => `${first} को लिखें`,
  ask: (first) => `${first} के लिए आपका सवाल`,
  freeLeft: (count) => (count === 1 ? '1 मुफ़्त मैसेज बचा है' : `${count} मुफ़्त मैसेज बचे हैं`),
  balance: (credits) => `आपके पास ${credits} क्रेडिट`,
  promise: (hours) => `${hours} घंटे में जवाब, नहीं तो क्रेडिट वापस।`,
  freeWithout: (left) =>
    left === null
      ? 'प्रायोरिटी के बिना यह मुफ़्त है।'
      : `प्रायोरिटी के बिना यह मुफ़्त है: ${left} मैसेज ${left === 1 ? 'बचा है' : 'बचे हैं'}`,
  topics: (topics) => `इन पर पूछें: ${topics}`,
  onlyPriority: (first) => `${first} को सिर्फ़ प्रायोरिटी मैसेज भेज सकते हैं।`,
  aboutPurchase: 'खरीदी हुई चीज़ में दिक्कत है?',
  emptyTitle: (first) => `${first} को नमस्ते कहें`,
  emptyBody: 'यह चैट सिर्फ़ क्रिएटर और उनकी टीम पढ़ सकती है।',
  autoReply: 'अपने आप भेजा गया जवाब',
  copied: 'कॉपी हो गया',
  notCopied: 'कॉपी नहीं हुआ',
  openCommunity: 'कम्युनिटी खोलें',
  block: 'यह चैट ब्लॉक करें',
  blockAsk: (name) => `${name} को ब्लॉक करें?`,
  blockBody: 'अनब्लॉक करने तक आप दोनों यहाँ नहीं लिख पाएँगे। उन्होंने कुछ गलत किया हो, तो “मैं” › मदद में zelmora को बताएँ।',
  blockYes: 'ब्लॉक करें',
  topUpTitle: 'पूछने के लिए क्रेडिट जोड़ें',
  topUpSub: (cost, credits) => `इसमें ${cost} क्रेडिट लगेंगे। आपके पास ${credits} हैं।`,
  packFree: (free) => `${free} और मुफ़्त`,
  pack: (credits) => `${credits} क्रेडिट`,
  payAndSend: (price) => `${price} देकर भेजें`,
  sendQuestion: 'सवाल भेजें',
  nextTitle: 'आगे क्या होगा',
  nextSend: (cost) => `आप ${cost} क्रेडिट में भेजते हैं`,
  nextSendMeta: (first) => `यह ${first} के इनबॉक्स में सबसे ऊपर जाता है`,
  nextReply: (first) => `${first} का जवाब आता है`,
  nextReplyMeta: (hours) => `${hours} घंटे के अंदर`,
  nextLate: 'समय पर जवाब नहीं आया?',
  nextLateMeta: 'आपके क्रेडिट अपने आप लौट आते हैं',
  askDraft,
};
