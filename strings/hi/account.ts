import type { account as en } from '../en/account';
import type { HindiOf } from '../HindiOf';

export const account: HindiOf<typeof en> = {
  createTitle: 'अपना अकाउंट बनाएँ',
  createPurpose: 'आपके सभी क्रिएटर के लिए एक अकाउंट।',
  createToSee: (item) => `“${item}” देखने के लिए अकाउंट बनाएँ।`,
  name: 'आपका नाम',
  namePlaceholder: 'लोग आपको जिस नाम से बुलाते हैं',
  nameNeeded: 'अपना नाम लिखें।',
  create: 'अकाउंट बनाएँ',
  haveOne: 'पहले से अकाउंट है?',
  signIn: 'साइन इन करें',
  cameByPhone: 'पहले फ़ोन नंबर से अकाउंट बनाया था?',
  cameOtherwise: 'पहले Google या दूसरे नंबर से आए थे?',
  weak: 'कमज़ोर',
  okay: 'ठीक-ठाक',
  strong: 'मज़बूत',
  ruleMix: 'एक अंक या निशान',
  ruleNotPhone: 'आपका फ़ोन नंबर नहीं',
  passwordNotSaved: 'आप साइन इन हो गए, पर पासवर्ड सेव नहीं हुआ। एक बार फिर बनाएँ।',
  hadAccount: 'इस नंबर से आपका अकाउंट पहले से था। अब से नया पासवर्ड चलेगा।',
  takenOverTitle: 'इस नंबर से आपका अकाउंट पहले से था।',
  takenOver: (before, now) =>
    `पहले इसका नाम ${before} था, अब ${now} है। अब सिर्फ़ नया पासवर्ड चलेगा, और बाकी सभी डिवाइस पर साइन आउट हो गया है। नाम आप अपनी प्रोफ़ाइल में वापस बदल सकते हैं। दूसरे व्यक्ति को अपना अलग नंबर चाहिए।`,
  gotIt: 'समझ गए',
};
