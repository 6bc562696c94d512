import type { aiVideo as en } from '../en/aiVideo';
import type { HindiOf } from '../HindiOf';

export const aiVideo: HindiOf<typeof en> = {
  newReel: 'नई रील',
  newReelSub: (community) => `${community} के लिए`,
  record: 'रिकॉर्ड करें',
  recordMeta: 'अपने कैमरे से, एक मिनट तक',
  upload: 'वीडियो अपलोड करें',
  uploadMeta: 'फ़ोन की गैलरी से',
  clips: 'लंबे वीडियो से क्लिप',
  clipsMeta: 'AI वे पल ढूँढता है जिनसे रील बने',
  captions: 'कैप्शन',
  captionsMeta: 'आप जो बोलते हैं, AI लिख देता है',
  captionsPurpose: 'ज़्यादातर लोग बिना आवाज़ देखते हैं। कैप्शन से वे रुकते हैं।',
  style: 'कैसा दिखे',
  make: 'कैप्शन लिखें',
  clipsPurpose: 'अपने किसी पब्लिक वीडियो का पता डालें।',
  link: 'वीडियो का पता',
  find: 'पल ढूँढें',
  finding: 'पल ढूँढे जा रहे हैं',
  nothing: 'कोई अच्छा पल नहीं मिला',
  nothingBody: 'कोई दूसरा वीडियो आज़माएँ। बातचीत और क्लास वाले वीडियो सबसे अच्छे रहते हैं।',
  steps: [
    ['पता डालें', 'वीडियो पब्लिक होना चाहिए'],
    ['पल चुनें', 'चुनने से पहले हर एक देख लें'],
    ['पोस्ट करें', 'वे आपके ड्राफ़्ट में मिलेंगे'],
  ],
  works: [
    ['बातचीत, क्लास, पॉडकास्ट', 'जहाँ कोई एक कुछ समझाता हो', true],
    ['प्राइवेट वीडियो', 'उन्हें आपके सिवा कोई नहीं खोल सकता', false],
  ],
  preview: (clip) => `${clip} चलाएँ`,
  pick: (clip) => `${clip} चुनें`,
  save: (count) => `${count} रील बनाएँ`,
  saved: (count) => `${count} रील आपके ड्राफ़्ट में ${count === 1 ? 'है' : 'हैं'}`,
  pickOne: 'पहले कोई पल चुनें।',
  used: (used, allowance) => `इस महीने ${allowance} में से ${used} AI टेक्स्ट लग चुके`,
};
