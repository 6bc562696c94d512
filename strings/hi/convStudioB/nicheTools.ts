/*
 * Hindi text for two settings screens: answers to the joining question, and starter paid groups.
 */
import type { manageSet07 as set07, manageSet08 as set08 } from '../../en/convStudioB/nicheTools';
import type { HindiOf } from '../../HindiOf';

/**
 * The note promises that answers are counted without names and can be changed, so showing names
 * would break it.
 */
export const manageSet07: HindiOf<typeof set07> = {
  titleJoinQuestion: 'जुड़ते समय का सवाल',
  subSettings0: 'सेटिंग · {0}',
  purposeWhatNewMembers: 'नए मेंबर ने जुड़ते समय क्या बताया।',
  kickYourQuestion: 'आपका सवाल',
  sectionAnswers: 'जवाब',
  noteAnswersAreCounted: 'जवाब बिना नाम के गिने जाते हैं। मेंबर अपना जवाब बदल सकते हैं।',
};

export const manageSet08: HindiOf<typeof set08> = {
  titlePaidGroups: 'पेड ग्रुप',
  subSettings0: 'सेटिंग · {0}',
  purposeTheseStarterGroups: 'ये ग्रुप आपके विषय के साथ आए। जब बेचने को तैयार हों, इन्हें चालू करें।',
  sectionWhyTheyWait: 'ये रुके क्यों हैं',
};
