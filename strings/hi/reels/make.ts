import { grouped } from '../../grouped';
import type * as en from '../../en/reels/make';
import type { HindiOf } from '../../HindiOf';

export const camera: HindiOf<typeof en.camera> = {
  tooLong: 'यह वीडियो बहुत लंबा है। तीन मिनट तक का चलेगा।',
  failed: 'वीडियो नहीं पहुँचा। वह यहीं है: फिर से भेजें।',
  recordFailed: 'कुछ रिकॉर्ड नहीं हुआ। फिर से कोशिश करें।',
  record: 'रिकॉर्ड करें',
  stop: 'रिकॉर्डिंग रोकें',
  flip: 'कैमरा पलटें',
  gallery: 'गैलरी से चुनें',
  sendAgain: 'फिर से भेजें',
  sending: (percent) => `भेजा जा रहा है, ${percent}%`,
  purpose: 'फ़ोन सीधा पकड़ें। एक मिनट तक रिकॉर्ड होगा।',
  ask: 'यहाँ वीडियो बनाने के लिए zelmora को कैमरा और माइक चलाने दें।',
  allow: 'इजाज़त दें',
};

export const captions: HindiOf<typeof en.captions> = {
  title: 'कैप्शन',
  pick: 'कोई रील चुनें',
  untitled: 'बिना कैप्शन की रील',
  captioned: 'कैप्शन हैं',
  notYet: 'अभी कैप्शन नहीं',
  language: 'भाषा',
  languages: { en: 'अंग्रेज़ी', hi: 'हिंदी', 'hi-en': 'हिंदी और अंग्रेज़ी' },
  styles: {
    bold_pop: 'मोटे',
    subtitle_bar: 'पट्टी पर',
    word_by_word: 'एक-एक शब्द',
    minimal: 'सादे',
    none: 'नहीं',
  },
  make: 'लिखवाएँ',
  emptyLine: 'हर लाइन में कुछ लिखें।',
  replaceAsk: 'ये कैप्शन बदल दें?',
  replaceBody: 'AI नए लिखेगा। आपने जो सुधारा है, वह चला जाएगा।',
  replace: 'बदल दें',
  keepLines: 'रहने दें',
  makeAgain: 'फिर से लिखवाएँ',
  line: (at) => `${at} की लाइन`,
  save: 'सेव करें',
  saved: 'कैप्शन सेव हो गए',
};

export const clips: HindiOf<typeof en.clips> = {
  title: 'क्लिप',
  badUrl: 'इस पते पर कोई पब्लिक वीडियो नहीं है।',
};

export const list: HindiOf<typeof en.list> = {
  title: 'रील्स',
  empty: 'अभी कोई रील नहीं',
  emptyBody: 'रील उन लोगों तक पहुँचती है जो अभी जुड़े नहीं हैं।',
  joined: (count) => `${count} जुड़े`,
  likes: (count) => `${grouped(count)} लाइक`,
  views: (shown) => `${shown} बार देखी गई`,
  status: { draft: 'ड्राफ़्ट', scheduled: 'शेड्यूल', archived: 'आर्काइव', published: 'आ चुकी' },
  search: 'रील खोजें',
  closeSearch: 'खोज बंद करें',
  noneFound: 'किसी रील में ये शब्द नहीं हैं',
  liveNext: 'अगला लाइव सेशन',
  watch: 'देखें',
  watchAll: 'जैसे सदस्य देखते हैं',
  publish: 'अभी पोस्ट करें',
  editText: 'टेक्स्ट बदलें',
  editPlan: 'टेक्स्ट या समय बदलें',
  pin: 'सबसे ऊपर पिन करें',
  unpin: 'पिन हटाएँ',
  archive: 'आर्काइव करें',
  untitled: 'रील',
};
