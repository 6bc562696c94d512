import type * as en from '../../en/shell/settings';
import type { HindiOf } from '../../HindiOf';

export const settings: HindiOf<typeof en.settings> = {
  sections: { app: 'ऐप', privacy: 'प्राइवेसी और साइन इन', account: 'मदद और अकाउंट' },
  rows: {
    language: 'भाषा और डेटा',
    appearance: 'दिखावट',
    notifications: 'अलर्ट',
    quiet: 'शांत समय',
    privacy: 'प्राइवेसी और साइन इन',
    devices: 'आपके डिवाइस',
    storage: 'स्टोरेज',
    lock: 'ऐप लॉक',
    ai: 'zelmora में AI',
    help: 'मदद',
    delete: 'अकाउंट हटाएँ',
  },
  on: 'चालू',
  off: 'बंद',
  kindsOn: (on, all) => (on === all ? 'सब चालू' : `${all} में से ${on} तरह के चालू`),
  saverOn: 'डेटा बच रहा है',
  myData: 'मेरा डेटा डाउनलोड करें',
  myDataMeta: 'zelmora के पास आपका जो कुछ है, उसकी कॉपी',
  phone: 'फ़ोन नंबर',
  noPhone: 'नंबर जोड़ें, ताकि अकाउंट कभी न खोए',
  lockPurpose: 'फ़ोन किसी और के हाथ में हो, तब भी आपकी चैट आपकी रहे।',
  lockRow: 'zelmora खुलने पर पूछें',
  lockMeta: 'ऐप आपकी उँगली या चेहरे से खुलेगा।',
  lockUnavailable: 'इसके लिए फ़ोन में फ़िंगरप्रिंट या चेहरा सेट होना चाहिए। ब्राउज़र ऐप को लॉक नहीं कर सकते।',
  lockFailed: 'लॉक चालू नहीं हुआ। फिर से कोशिश करें।',
  ai: {
    purpose: 'चुनें कि AI आपको क्या दिखाए। वह अपने आप कुछ पोस्ट नहीं करता।',
    translate: 'पोस्ट का अनुवाद',
    translateMeta: 'पोस्ट आपकी भाषा में दिखाने का विकल्प।',
    catchUp: 'क्या छूटा',
    catchUpMeta: 'आपके पीछे ग्रुप में क्या बात हुई, कम शब्दों में।',
    disabled: 'आपके अकाउंट में AI अभी चालू नहीं है।',
  },
  signOut: 'साइन आउट करें',
  signOutTitle: 'इस फ़ोन से साइन आउट करें?',
  signOutBody: 'इस फ़ोन के डाउनलोड हट जाएँगे। बाकी सब आपको वैसा ही मिलेगा।',
  stay: 'रहने दें',
  meHelp: 'मदद',
  meHelpMeta: 'सवालों के जवाब, और मदद करने वाले लोग',
  helpMetaOpen: (count) => `आपके ${count} सवाल पर काम चल रहा है`,
};

export const wideSettings: HindiOf<typeof en.wideSettings> = {
  profilePhoto: 'प्रोफ़ाइल फ़ोटो',
  hindiMeta: 'पूरा ऐप हिंदी में',
  englishMeta: 'पूरा ऐप अंग्रेज़ी में',
};

export const language: HindiOf<typeof en.language> = {
  title: 'भाषा',
  sub: 'पूरे ऐप के लिए',
  purpose: 'पोस्ट और मैसेज उसी भाषा में रहते हैं जिसमें लिखे गए।',
  data: 'डेटा',
  saver: 'डेटा बचाएँ',
  saverHelp: 'फ़ोटो हल्की खुलेंगी, और मोबाइल डेटा पर पहले से कुछ लोड नहीं होगा।',
};

export const appearance: HindiOf<typeof en.appearance> = {
  title: 'दिखावट',
  sub: 'रंग और अक्षरों का साइज़',
  purpose: 'सिर्फ़ इस फ़ोन पर।',
  light: 'लाइट',
  lightMeta: 'दिन भर उजला',
  dark: 'डार्क',
  darkMeta: 'रात में आँखों को आराम',
  auto: 'अपने आप',
  autoMeta: 'जैसा आपके फ़ोन में है',
  textSize: 'टेक्स्ट साइज़',
  textSizeMeta: 'तब तक खिसकाएँ जब तक पढ़ना आसान न लगे।',
  sample: 'आपकी पोस्ट और मैसेज ऐसे दिखेंगे।',
};

export const help: HindiOf<typeof en.help> = {
  waiting: 'आपके जवाब का इंतज़ार',
  quote: 'दाम भेजा है',
  resolved: 'सुलझ गया',
  looking: 'हम देख रहे हैं',
  replyToday: 'जवाब आज तक',
  replyTomorrow: 'जवाब कल तक',
  replyBy: (date) => `जवाब ${date} तक`,
  fromSupport: 'zelmora सपोर्ट',
};
