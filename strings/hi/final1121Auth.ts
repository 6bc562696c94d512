import type { final1121Auth as en } from '../en/final1121Auth';
import type { HindiOf } from '../HindiOf';

export const final1121Auth: HindiOf<typeof en> = {
  languageA11y: 'भाषा',
  audienceA11y: 'आप zelmora पर क्या करेंगे?',
  asFan: 'मैं फ़ैन हूँ',
  asCreator: 'मैं क्रिएटर हूँ',
  termsBefore: 'आगे बढ़कर आप हमारी ',
  termsTerms: 'शर्तें',
  termsAnd: ' और ',
  termsPrivacy: 'प्राइवेसी पॉलिसी',
  termsAfter: ' मानते हैं।',
};
