import type { mastermind as en } from '../en/mastermind';
import type { HindiOf } from '../HindiOf';

export const mastermind: HindiOf<typeof en> = {
  title: 'नया मास्टरमाइंड ग्रुप',
  purpose: 'एक छोटी मंडली, जिसके लिए लोग आवेदन करते हैं। सीट किसे मिले, यह आप चुनते हैं।',
  how: 'यह कैसे होता है',
  youApply: 'आप आवेदन करते हैं',
  youApplyMeta: 'कुछ ही मिनट लगते हैं',
  reads: (name) => `वह ${name} तक पहुँचेगा`,
  readsMeta: 'दूसरे मेंबर इसे नहीं देखते',
  decision: 'फ़ैसला',
  decisionMeta: 'हाँ हो या ना, आपको अलर्ट मिलेगा',
  waitHead: (name) => `आपका आवेदन ${name} के पास है`,
  statusTitle: 'आपका आवेदन',
  application: 'आवेदन',
  applyAgain: 'फिर आवेदन करें',
  send: 'आवेदन भेजें',
  accept: 'मंज़ूर करें',
  decline: 'मना करें',
  askCall: 'कॉल के लिए कहें',
  callAsked: (date) => `${date} को कॉल के लिए कहा`,
  accepted: 'मंज़ूर',
  yes: 'हाँ',
  no: 'नहीं',
  declined: 'मना किया',
};
