import type { referrals as en } from '../en/referrals';
import type { HindiOf } from '../HindiOf';

export const referrals: HindiOf<typeof en> = {
  title: 'दोस्तों को लाएँ',
  section: 'बढ़ाएँ',
  purpose: 'आपके लिंक से जो भी जुड़ता है, वह आपके नाम गिना जाता है।',
  offer(each, days, welcome, limit, lastDay) {
    const by = lastDay ? `${lastDay} तक ` : '';
    const stays = days > 0 ? `जो दोस्त आपके लिंक से जुड़े और ${days} दिन रहे, उसके लिए` : 'आपके लिंक से जुड़े हर दोस्त के लिए';
    const first = limit === 1 ? 'पहले दोस्त' : `पहले ${limit} दोस्तों`;
    const upTo = limit ? `। यह आपके ${first} के लिए है।` : '';
    return `${by}${stays} आपको ${each} क्रेडिट${welcome > 0 ? `, और उसे ${welcome}` : ''}${upTo}`;
  },
  mine: 'आपका लिंक',
  copy: 'कॉपी करें',
  share: 'शेयर करें',
  preview: 'देखें',
  message: (community) => `${community} में मेरे साथ जुड़ें`,
  program: 'मेंबर के लिए इनाम',
  referred: 'लाए गए',
  pending: 'अभी नए हैं',
  qualified: 'टिके रहे',
  granted: 'क्रेडिट मिले',
  reward: 'मेंबर को क्रेडिट दें',
  rewardOn: 'हर उस इंसान के लिए जिसे वे लाएँ',
  off: 'बंद है। जो पहले आ चुके हैं, वे गिने जाएँगे',
  notSet: 'अभी सेट नहीं है',
  terms: 'क्रेडिट और सीमाएँ',
  termsPurpose: 'पूरी कम्युनिटी के लिए। ग्रुप के अपने क्रेडिट भी हो सकते हैं।',
  summary: (join, welcome) => `${join} क्रेडिट, और नए मेंबर को ${welcome}`,
  until: (date) => `${date} तक`,
  groups: 'ग्रुप',
  groupsSub: 'जहाँ लोगों की ज़्यादा ज़रूरत है, वहाँ ज़्यादा दें।',
  asCommunity: 'कम्युनिटी जैसा',
  caption: 'नया मेंबर तय दिनों तक रहे, तब क्रेडिट मिलते हैं।',
  credits: 'क्रेडिट',
  join: 'किसी को लाने पर',
  buy: 'वह मेंबर कुछ ख़रीदे, तब',
  welcome: 'नए मेंबर को',
  paidBy: 'हर क्रेडिट का ₹1 क्रिएटर की कमाई से जाता है। कमाई कम हो, तो इनाम बाद में मिलता है।',
  limits: 'सीमाएँ',
  days: 'नया मेंबर पहले कितने दिन रहे',
  daysHint: 'ज़्यादा से ज़्यादा 90',
  cap: 'एक मेंबर को कितने इनाम',
  capHint: 'उसके बाद लोग लाने पर क्रेडिट नहीं मिलते। यह उन दोस्तों पर भी लागू है जो अभी नए हैं।',
  noCap: 'कोई सीमा नहीं',
  ends: 'किसी दिन बंद हो',
  endsOn: 'आख़िरी दिन',
  pickEnd: 'आख़िरी दिन चुनें',
  save: 'सेव करें',
  saved: 'सेव हो गया',
};
