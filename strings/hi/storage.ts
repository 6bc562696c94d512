/*
 * Holds Hindi texts for device storage, download preferences and the personal data copy. The
 * emptied-cache message has two forms, one with the freed size and one for when there was nothing
 * to clear, and the caller picks between them.
 */
import type { storage as en } from '../en/storage';
import type { HindiOf } from '../HindiOf';

export const storage: HindiOf<typeof en> = {
  title: 'स्टोरेज',
  purpose: 'इस डिवाइस पर zelmora कितनी जगह लेता है।',
  cache: 'हाल में देखी फ़ोटो और वीडियो',
  cacheMeta: 'ज़रूरत पर फिर लोड हो जाते हैं',
  offline: 'बिना इंटरनेट के लिए',
  offlineMeta: 'आपकी चैट, टिकट और पास',
  free: 'इस डिवाइस पर ख़ाली',
  freeMeta: 'बाकी सब के लिए',
  clear: 'साफ़ करें',
  // The size needs its unit included, as only the words around it are added here.
  cleared: (size) => `${size} जगह ख़ाली हुई`,
  clearedNone: 'साफ़ करने को कुछ नहीं था',
  appPurpose: 'भाषा के अलावा सब सिर्फ़ इस डिवाइस पर।',
  wifiOnly: 'बड़ी फ़ाइलों के लिए Wi-Fi चुनें',
  wifiOnlyMeta: 'आपकी पसंद याद रहेगी। फ़िलहाल वे हर नेटवर्क पर लोड होती हैं।',
  feedback: 'दबाने पर वाइब्रेशन',
  feedbackMeta: 'दबाने पर हल्का वाइब्रेशन या आवाज़।',
  onDevice: 'इस डिवाइस पर',
  copy: 'मेरा डेटा',
  copyMeta: 'zelmora के पास आपका जो कुछ है, उसकी कॉपी',
  // The word after the time means "o'clock", so the second argument must be a clock time, not a
  // date.
  copyDone: (size, at) => `${size}, ${at} बजे बनी`,
  copyGet: 'कॉपी लें',
  state: 'आपका राज्य',
  stateNone: 'GST के लिए पहले पेमेंट पर पूछेंगे',
};
