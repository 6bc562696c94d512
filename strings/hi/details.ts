import type { details as en } from '../en/details';
import { grouped } from '../grouped';
import type { HindiOf } from '../HindiOf';

export const details: HindiOf<typeof en> = {
  label: 'जानकारी',
  placeholder: 'जैसे यह किसके लिए है और साथ क्या लाएँ',
  help: 'जो लोग पैसे देने या जुड़ने से पहले जानना चाहते हैं।',
  helpShort: 'जो लोग सबसे पहले जानना चाहते हैं।',
  helpLive: 'आप क्या दिखाएँगे या किस पर बात करेंगे।',
  count: (length, limit) => `${grouped(length)} / ${grouped(limit)}`,
  tooLong: (limit) => `सिर्फ़ पहले ${grouped(limit)} अक्षर सेव होते हैं। इसे छोटा करें।`,
  draft: 'AI से लिखवाएँ',
  drafting: 'लिख रहे हैं…',
  needTitle: 'पहले टाइटल जोड़ें। AI को लिखने के लिए वह चाहिए।',
  undo: 'वापस लें',
  drafted: 'ड्राफ़्ट तैयार है। सेव करने से पहले देखें और बदलें।',
  proGate: 'AI से लिखवाने के लिए Pro चाहिए। ख़ुद लिखें, या Pro देखें।',
  failed: 'AI अभी नहीं लिख पाया। एक मिनट में फिर से कोशिश करें।',
  aBold: 'मोटा',
  aItalic: 'तिरछा',
  aUnderline: 'नीचे लाइन',
  aBullet: 'बिंदु वाली लिस्ट',
};
