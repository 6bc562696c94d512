import type * as en from '../../en/community/giveMember';
import type { HindiOf } from '../../HindiOf';

export const giveMember: HindiOf<typeof en.giveMember> = {
  onlyMembers: (group) => `सिर्फ़ ${group} के सदस्य हिस्सा ले सकते हैं।`,
  join: (group) => `${group} से जुड़ें`,
  thenEnter: 'ग्रुप से जुड़ें, फिर हिस्सा लें',
  free: 'मुफ़्त',
  yourAnswer: 'आपका जवाब',
  youAreIn: 'आप शामिल हैं',
  youWon: 'आप जीत गए!',
  youWonBody: (prize) => `इनाम आपका हुआ: ${prize}। टीम आपको मैसेज करेगी।`,
  notThisTime: 'इस बार नहीं',
  notThisTimeBody: 'इस बार किस्मत औरों की थी। हिस्सा लेने का शुक्रिया।',
  noWinner: 'किसी ने हिस्सा नहीं लिया, इसलिए कोई विजेता नहीं है।',
  seeDraw: 'ड्रॉ कैसे हुआ',
  drawnAt: 'ड्रॉ का समय',
  inTheDraw: 'ड्रॉ में एंट्री',
  seed: 'ड्रॉ का सबूत',
};
