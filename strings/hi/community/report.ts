import type { report as en } from '../../en/community/report';
import type { HindiOf } from '../../HindiOf';

export const report: HindiOf<typeof en> = {
  undo: 'वापस लें',
  show: 'दिखाएँ',
  hiddenTitle: 'आपने इसकी रिपोर्ट की है',
  hiddenMeta: 'यह सिर्फ़ आपसे छिपी है। टीम न हटाए, तो दूसरों को दिखती है।',
  keptMeta: 'टीम ने इसे नहीं हटाया। यह सिर्फ़ आपसे छिपी है।',
};
