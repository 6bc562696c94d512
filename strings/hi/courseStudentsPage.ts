/*
 * Hindi text for a course's student list, with two ways to end access: a refund, or removal for
 * someone who paid nothing here. Both say that an earned certificate is kept.
 */
import type { courseStudentsPage as en } from '../en/courseStudentsPage';
import type { HindiOf } from '../HindiOf';

export const courseStudentsPage: HindiOf<typeof en> = {
  none: 'अभी कोई छात्र नहीं',
  noneBody: 'जो भी कोर्स से जुड़ेगा, अपनी प्रगति के साथ यहाँ दिखेगा।',
  noneOfKind: 'अभी यहाँ कोई नहीं',
  more: 'और दिखाएँ',
  refundTitle: (name) => `${name} को पैसे लौटाएँ?`,
  // The amount is inserted as given, so any currency sign must already be in it.
  refundBody: (amount) =>
    `${amount} उन्हें वापस जाएँगे और कोर्स उनके लिए बंद हो जाएगा। जो सर्टिफ़िकेट मिल चुका है, वह उनका ही रहेगा। इसे पलटा नहीं जा सकता।`,
  reason: 'वजह',
  reasonNeeded: 'पहले वजह लिखें।',
  refund: (amount) => `${amount} लौटाएँ`,
  takeOut: 'हटाएँ',
  takeOutTitle: (name) => `${name} को हटाएँ?`,
  takeOutBody: 'उन्होंने यहाँ कुछ नहीं दिया है। कोर्स उनके लिए बंद हो जाएगा। जो सर्टिफ़िकेट मिल चुका है, वह उनका ही रहेगा।',
  takenOut: (name) => `${name} को हटा दिया गया`,
};
