/*
 * Holds Hindi texts for the settings pages: signing out, language, appearance and help. Nearly all
 * are fixed strings grouped by page, each group typed against its English counterpart. Several
 * describe behaviour to the reader, such as drafts staying on the device after sign-out, so they
 * must be kept in step with what the app does.
 */
import type * as en from '../../en/shell/settings';
import type { HindiOf } from '../../HindiOf';

export const settings: HindiOf<typeof en.settings> = {
  signOut: 'साइन आउट करें',
  signOutTitle: 'इस डिवाइस से साइन आउट करें?',
  signOutBody: 'डाउनलोड हट जाएँगे। जो आपने नहीं भेजा, वह इसी डिवाइस पर रहेगा।',
  stay: 'रहने दें',
  meHelp: 'मदद',
  meHelpMeta: 'सवालों के जवाब, और मदद करने वाले लोग',
  // Meant for open questions; there is no zero branch, and the sentence keeps one form for every
  // count.
  helpMetaOpen: (count) => `आपके ${count} सवाल पर काम चल रहा है`,
};

/**
 * Both language hints are in Hindi, including the one for English, since this object is the Hindi
 * side of the choice.
 */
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
  saverHelp: 'बैकग्राउंड में कम लोड होता है।',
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
  // For a date other than today or tomorrow, which have fixed strings of their own above. The date
  // stands before the word for "by".
  replyBy: (date) => `जवाब ${date} तक`,
  fromSupport: 'zelmora सपोर्ट',
};
