import type { compliance as en } from '../../en/growth/compliance';
import type { HindiOf } from '../../HindiOf';

export const compliance: HindiOf<typeof en> = {
  subtitle: 'GST, और पैसों पर लिखने वालों के नियम',
  subtitleOther: 'आपकी बिक्री पर GST',
  gst: 'आपका GST नंबर',
  finance: 'आप पैसों और बाज़ार पर लिखते हैं',
  financeBody: 'बाज़ार वाली पोस्ट के लिए आपका SEBI रजिस्ट्रेशन ज़रूरी है। उसका नंबर पोस्ट के नीचे दिखता है।',
  registration: 'SEBI रजिस्ट्रेशन',
  registrationLine: 'इसे जोड़ें, या देखें कि जाँच कहाँ पहुँची',
  labels: 'पेड पोस्ट',
  labelsBody: 'ब्रांड ने पोस्ट के पैसे दिए हों, तो उसका लेबल चालू करें।',
  labelsLine: 'ब्रांड के साथ डील',
};
