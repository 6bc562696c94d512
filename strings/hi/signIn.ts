/*
 * Holds the Hindi wording of the sign-in page, covering phone and password, the SMS code
 * alternative and signing in by QR. The phone error states a length of 10 digits, so it must agree
 * with the check that triggers it.
 */
import type { signIn as en } from '../en/signIn';
import type { HindiOf } from '../HindiOf';

export const signIn: HindiOf<typeof en> = {
  title: 'साइन इन करें',
  welcomeTitle: 'फिर से स्वागत है।',
  purpose: 'आपकी कम्युनिटी आपका इंतज़ार कर रही हैं।',
  // Hindi puts the owner first, so the creator is printed before the item although it is the
  // second argument.
  forItem: (item, creator) => `${creator} का ${item} देखने के लिए साइन इन करें।`,
  phone: 'फ़ोन नंबर',
  phoneHint: 'यह मेंबर को कभी नहीं दिखता।',
  phoneBad: 'नंबर देखें। इसमें 10 अंक होने चाहिए।',
  country: 'देश',
  searchCountry: 'देश खोजें',
  password: 'पासवर्ड',
  showPassword: 'पासवर्ड दिखाएँ',
  hidePassword: 'पासवर्ड छिपाएँ',
  go: 'साइन इन करें',
  forgot: 'पासवर्ड भूल गए?',
  byCode: 'इसकी जगह SMS से कोड लें',
  newHere: 'पहली बार आए हैं?',
  create: 'अकाउंट बनाएँ',
  // The same wording covers 1 and more, so no plural branch is needed.
  triesLeft: (count) => `${count} कोशिश बाकी।`,
  qrTitle: 'अपने फ़ोन से साइन इन करें',
  qrPurpose: 'ऐप में “मैं” खोलें, QR पर टैप करें और इसे स्कैन करें।',
  qrExpired: 'यह कोड अब नहीं चलेगा।',
  qrAgain: 'नया कोड दिखाएँ',
};
