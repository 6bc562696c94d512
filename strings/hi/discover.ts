import type { discover as en } from '../en/discover';
import type { HindiOf } from '../HindiOf';

export const discover: HindiOf<typeof en> = {
  title: 'कम्युनिटी और क्रिएटर खोजें',
  dismiss: 'इसे हटाएँ',
  joined: 'आप जुड़ गए',
  pending: 'रिक्वेस्ट भेज दी। हाँ होते ही हम बता देंगे।',
  payFirst: 'इस कम्युनिटी में पहले पेमेंट होता है, जो अभी नहीं हो सकता। बाद में फिर से कोशिश करें।',
  acceptFirst: 'पहले नियम मान लें।',
  acceptRules: 'मुझे ये नियम मंज़ूर हैं',
  rules: 'यहाँ के नियम',
  inside: 'आपको क्या मिलेगा',
  comingUp: 'आगे क्या है',
  open: 'कम्युनिटी खोलें',
  join: 'जुड़ें',
  askedTitle: 'आपकी रिक्वेस्ट क्रिएटर के पास है',
  banned: 'आपको इस कम्युनिटी से हटा दिया गया है।',
  readWhy: 'वजह पढ़ें',
  share: 'कम्युनिटी शेयर करें',
  sebi: 'SEBI में रजिस्टर्ड। फिर भी फ़ैसला आपका अपना है।',
  goneTitle: 'यह कम्युनिटी अब यहाँ नहीं है',
  goneBody: 'शायद यह बंद हो गई या इसका लिंक बदल गया।',
  deadInviteTitle: 'यह इनवाइट अब नहीं चलता',
  deadInviteBody: (community) => (community ? `${community} से नया लिंक माँगें।` : 'जिसने भेजा, उससे नया लिंक माँगें।'),
  callMeta: (minutes) => `1:1 कॉल · ${minutes} मिनट`,
  free: 'मुफ़्त',
  members: (count, languages) => [count, languages].filter(Boolean).join(' · '),
};
