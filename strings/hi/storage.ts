import type { storage as en } from '../en/storage';
import type { HindiOf } from '../HindiOf';

export const storage: HindiOf<typeof en> = {
  title: 'स्टोरेज',
  purpose: 'इस डिवाइस पर zelmora कितनी जगह लेता है।',
  cache: 'हाल में देखी फ़ोटो और वीडियो',
  cacheMeta: 'ज़रूरत पर फिर लोड हो जाते हैं',
  offline: 'बिना इंटरनेट के लिए',
  offlineMeta: 'आपकी चैट, टिकट और पास',
  free: 'इस डिवाइस पर खाली',
  freeMeta: 'बाकी सब के लिए',
  clear: 'साफ़ करें',
  cleared: (size) => `${size} जगह खाली हुई`,
  clearedNone: 'साफ़ करने को कुछ नहीं था',
  appTitle: 'ऐप और डेटा',
  appPurpose: 'भाषा के अलावा सब सिर्फ़ इस डिवाइस पर।',
  wifiOnly: 'बड़ी फ़ाइलें सिर्फ़ Wi-Fi पर',
  wifiOnlyMeta: 'वीडियो और डाउनलोड Wi-Fi का इंतज़ार करते हैं।',
  feedback: 'दबाने का एहसास',
  feedbackMeta: 'दबाने पर हल्का कंपन या आवाज़।',
  onDevice: 'इस डिवाइस पर',
  copy: 'मेरा डेटा',
  copyMeta: 'zelmora के पास आपका जो कुछ है, उसकी कॉपी',
  copyDone: (size, at) => `${size}, ${at} बजे बनी`,
  copyGet: 'कॉपी लें',
  state: 'आपका राज्य',
  stateNone: 'GST के लिए पहले पेमेंट पर पूछेंगे',
};
