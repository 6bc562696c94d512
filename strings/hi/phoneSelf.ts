import type { phoneSelf as en } from '../en/phoneSelf';
import type { HindiOf } from '../HindiOf';

export const phoneSelf: HindiOf<typeof en> = {
  password: 'आपका पासवर्ड',
  passwordWhy: 'ताकि आपके फ़ोन से कोई और यह न कर सके।',
  wrongPassword: 'यह पासवर्ड गलत है।',
  locked: 'बहुत बार गलत पासवर्ड डाला गया। 15 मिनट बाद फिर से कोशिश करें।',
  google: 'अपने Google अकाउंट से पक्का करें कि यह आप ही हैं।',
  googleWhy: 'सेव करते समय Google पक्का करता है कि यह आप ही हैं।',
  setPassword: 'पहले पासवर्ड सेट करें। इससे आपका अकाउंट सुरक्षित रहता है।',
  setPasswordNow: 'पासवर्ड सेट करें',
  title: 'अपना नंबर बदलें',
  purpose: (phone) => `अभी आप ${phone} से साइन इन करते हैं।`,
  newNumber: 'नया फ़ोन नंबर',
  sendCode: 'कोड भेजें',
  sentTo: (phone) => `हमने ${phone} पर कोड भेजा है।`,
  changed: 'आपका नंबर बदल गया',
  taken:
    'यह नंबर किसी और अकाउंट का है। क्या वह भी आपका है? तो उसमें साइन इन करें। उसमें से कुछ नहीं चाहिए, तो उसे हटा दें। फिर यह नंबर मिल जाएगा।',
  same: 'यह पहले से आपका नंबर है।',
  badPhone: 'नंबर एक बार देखें।',
  tooSoon: 'आधा मिनट रुकें, फिर नया कोड माँगें।',
  tooMany: 'बहुत सारे कोड हो गए। एक घंटे बाद फिर से कोशिश करें।',
};
