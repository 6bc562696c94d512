import type { password as en } from '../en/password';
import type { HindiOf } from '../HindiOf';

export const password: HindiOf<typeof en> = {
  minChars: 'कम से कम 8 अक्षर',
  setTitle: 'अपना पासवर्ड बनाएँ',
  setPurpose: 'दूसरे फ़ोन पर साइन इन करने के काम आएगा।',
  resetTitle: 'नया पासवर्ड बनाएँ',
  resetPurpose: 'आपके फ़ोन पर एक कोड आएगा, फिर आप नया पासवर्ड चुनें।',
  newPassword: 'नया पासवर्ड',
  currentPassword: 'अभी का पासवर्ड',
  changePurpose: 'सेव करते ही बाकी सभी डिवाइस पर साइन आउट हो जाएगा।',
  noAccount: (phone) => `${phone} से कोई अकाउंट नहीं था, इसलिए यह नया बना है।`,
  newNumber: 'क्या आपका नंबर बदल गया है, या आप पहले Google से आए थे?',
  anotherNumber: 'दूसरा नंबर डालें',
  save: 'पासवर्ड सेव करें',
  saved: 'पासवर्ड सेव हो गया',
  sendCode: 'कोड भेजें',
  skip: 'अभी नहीं',
};
