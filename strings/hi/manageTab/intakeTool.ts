import type { intakeTool as en } from '../../en/manageTab/intakeTool';
import type { HindiOf } from '../../HindiOf';

export const intakeTool: HindiOf<typeof en> = {
  title: 'मेंबर से सवाल',
  crumb: 'सवाल',
  purpose: 'लोग आपसे ख़रीदने से पहले या बाद में क्या बताते हैं।',
  answersPurpose: 'लोगों ने आपको क्या बताया। इसे सिर्फ़ आप और आपकी टीम पढ़ते हैं।',
  newTag: 'नया',
  consultChat: 'सलाह की चैट',
  forMeta: (title, time) => `${title} के लिए · ${time}`,
  noFormHead: 'इनमें अभी कोई सवाल नहीं',
  noFormMeta: (kind) => `${kind} · कुछ नहीं पूछा जाता`,
  addForm: 'जोड़ें',
  newForm: 'नया फ़ॉर्म',
  newFormTitle: 'सवाल किसके लिए हैं?',
  newFormSub: 'आपकी बेची हर चीज़ का अपना फ़ॉर्म होता है।',
  newFormNone: 'आपकी बेची हर चीज़ में सवाल पहले से हैं।',
  none: 'अभी कोई सवाल नहीं',
  newCount: (count) => `${count} ${count === 1 ? 'नया' : 'नए'} जवाब`,
};
