import type { newPost as en } from '../en/newPost';
import type { HindiOf } from '../HindiOf';

export const newPost: HindiOf<typeof en> = {
  title: 'नई पोस्ट',
  pollTitle: 'नया पोल',
  postIn: (group) => `${group} में पोस्ट करें`,
  pickGroup: 'ग्रुप चुनें',
  pickGroupMeta: 'पोस्ट कहाँ जाएगी और कौन देखेगा',
  noGroups: 'पोस्ट करने के लिए अभी कोई ग्रुप नहीं है',
  text: 'आपकी पोस्ट',
  textPlaceholder: 'आप क्या बताना चाहते हैं?',
  addMedia: 'फ़ोटो या वीडियो',
  addFile: 'फ़ाइल',
  link: 'लिंक',
  removeLink: 'लिंक हटाएँ',
  goesNow: 'बंद है: पोस्ट अभी जाएगी',
  changeTime: 'समय बदलें',
  notifyOn: 'मेंबर को अलर्ट मिलेगा',
  commentsHint: 'मेंबर इसके नीचे जवाब दे सकेंगे',
  pinHint: 'ग्रुप में सबसे ऊपर रहेगी',
  paid: 'पेड पार्टनरशिप',
  paidHint: 'इसके लिए ब्रांड ने पैसे दिए हैं। पोस्ट पर यह लिखा आएगा।',
  post: 'पोस्ट करें',
  schedule: 'शेड्यूल करें',
  empty: 'कुछ लिखें, या फ़ोटो, फ़ाइल या लिंक जोड़ें।',
  stillUploading: 'अपलोड पूरा होने तक रुकें।',
  uploadFailed: 'एक फ़ाइल अपलोड नहीं हुई। फिर से कोशिश करें या उसे हटा दें।',
};
