/*
 * Holds the Hindi wording of the join flow, from the rules and the contents list to the success
 * toast. The two tail strings start with a space and a dot so they can be appended straight to a
 * label; trimming them would run the words together.
 */
import type { join as en } from '../../en/shell/join';
import type { HindiOf } from '../../HindiOf';

export const join: HindiOf<typeof en> = {
  beforeYouJoin: 'जुड़ने से पहले',
  privateHere: 'मेंबर आपका नाम देखते हैं, नंबर कभी नहीं।',
  rulesOnce: 'इस कम्युनिटी के लिए यह बस एक बार मानना है।',
  joiningNow: (community) => `${community} से जुड़ रहे हैं…`,
  joinFailed: 'जुड़ नहीं पाए',
  joinRetry: 'फिर से कोशिश करें',
  // An empty or absent name falls back to a sentence without one, which avoids a gap where the
  // name would stand.
  joinedToast: (community) => (community ? `आप ${community} से जुड़ गए` : 'आप जुड़ गए'),
  creator: 'क्रिएटर',
  inside: 'अंदर क्या है',
  channelBy: (name) => `${name} का चैनल`,
  // Price is inserted as is and the per-month suffix is added here, so the argument must not carry
  // its own period.
  paidMonth: (price) => `पेड ग्रुप · ${price}/माह`,
  optionalTail: ' · चाहें तो',
  everyoneChats: 'सब चैट करते हैं',
  courseWord: 'कोर्स',
  coursePrice: (price) => `कोर्स · ${price}`,
  classWord: 'क्लास',
  inBookBuyTail: ' · बुकिंग और ख़रीद में',
};
