import type { manageBatch as en } from '../../en/nicheB/manageBatch';
import type { HindiOf } from '../../HindiOf';

export const manageBatch: HindiOf<typeof en> = {
  dueReminded: (due, reminded) => `${due} को देनी है, ${reminded} को याद दिलाया`,
  dueSent: (due) => `${due} की फ़ीस बाकी, याद दिलाया`,
  dueNotReminded: (due) => `${due} को देनी है, अभी याद नहीं दिलाया`,
  dueOn: (due) => `${due} की फ़ीस बाकी`,
  failedPauses: (due, pauses) => `${due} को देनी है, पेमेंट नहीं हुआ, ${pauses} से रुकेगी`,
  failedOn: (due) => `${due} को देनी है, पेमेंट नहीं हुआ`,
  failed: 'नहीं हुआ',
  due: 'बाकी',
  waiveReason: 'क्रिएटर ने माफ़ की',
  refundReason: 'क्रिएटर ने वापस दी',
  remove: 'हटाएँ',
  addFile: 'फ़ाइल जोड़ें',
  addFileMeta: 'PDF, स्लाइड, तस्वीर या रिकॉर्डिंग',
  uploading: (percent) => `अपलोड हो रहा है… ${percent}%`,
  filesFull: (count) => `एक क्लास में ज़्यादा से ज़्यादा ${count} फ़ाइलें होती हैं।`,
  add: 'जोड़ें',
};
