/*
 * Supplies Hindi texts for states at the edges of normal use: dead links, legal page dates,
 * suspended communities, saved offline data and creator verification. Values arrive ready for
 * display and are only placed into sentences. The offline note contains a pair of double asterisks
 * as part of its string, so keep both when rewording it.
 */
import type { edge as en } from '../../en/shell/edge';
import type { HindiOf } from '../../HindiOf';

export const edge: HindiOf<typeof en> = {
  goHome: 'होम पर जाएँ',
  search: 'खोजें',
  notFoundTitle: 'नहीं मिला',
  notFoundSub: 'यह लिंक नहीं खुलता',
  notFoundHead: 'इस लिंक पर कुछ नहीं है',
  notFoundBody: 'शायद लिंक पुराना है या गलत लिखा है। किसी ने भेजा है, तो उनसे नया माँगें।',
  // The date comes first because Hindi puts the words for "from" and "on" after the noun.
  fromDate: (date) => `${date} से लागू`,
  updatedOn: (date) => `${date} को बदला`,
  privacyMeta: 'हम क्या रखते हैं और कौन देखता है',
  guidelinesMeta: 'यहाँ हम एक-दूसरे से कैसे पेश आते हैं',
  suspendedWord: 'रुकी हुई',
  why: 'क्यों?',
  appeal: 'अपील करें',
  // Builds a whole subject line around the community's name, so it has to make sense by itself.
  appealSubject: (community) => `${community} को क्यों रोका गया, कृपया दोबारा देखें`,
  // The time must already be formatted; it is inserted unchanged.
  refreshMeta: (time) => `${time} पर सेव हुआ`,
  refreshNote: '**इस फ़ोन पर सेव है।** ऑनलाइन होते ही नई पोस्ट और मैसेज आ जाएँगे।',
  checks: { identity: 'आपकी ID', selfie: 'सेल्फ़ी', bank: 'बैंक अकाउंट', social: 'सोशल अकाउंट' },
  continueCheck: (step) => `आगे बढ़ें: ${step}`,
  reviewChecks: 'देखें कहाँ तक पहुँचा',
  // The member text is appended after the dot as given. No word for members is added here, so the
  // argument has to include it.
  liveMembers: (members) => `खुली है · ${members}`,
  cantSell: 'अभी बिक्री बंद है',
  finishVerify: 'बेचने के लिए वेरिफ़िकेशन पूरा करें',
  checkingVerify: 'हम आपकी जानकारी देख रहे हैं',
  finishVerifyBody: 'आपकी कम्युनिटी खुली है। पेमेंट लेने के लिए बस यह जानना है कि यह आप ही हैं।',
};
