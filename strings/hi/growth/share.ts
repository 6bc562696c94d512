import type { share as en } from '../../en/growth/share';
import type { HindiOf } from '../../HindiOf';

export const share: HindiOf<typeof en> = {
  title: 'अपने ग्रुप में पोस्ट करें',
  purpose: 'सदस्यों को यह एक कार्ड बनकर दिखता है, जिसे वे खोल सकते हैं।',
  message: 'आपके शब्द',
  messageHint: 'लिखें कि इसे देखना क्यों अच्छा रहेगा',
  choose: 'ग्रुप चुनें',
  before: (price) => `पहले ${price}`,
  groupsDone: (count) => `${count} ग्रुप में पोस्ट हो गया`,
  groupsFailed: (names) => `${names} में पोस्ट नहीं हुआ। फिर से चुनकर कोशिश करें।`,
};
