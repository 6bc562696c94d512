import type { trust as en } from '../../en/community/trust';
import type { HindiOf } from '../../HindiOf';

export const trust: HindiOf<typeof en> = {
  heldPill: (name) => `${name} पहले देखेंगे`,
  mutedUntil: (time) => `${time} से फिर पोस्ट कर सकते हैं`,
  mutedCan: 'आप सब कुछ पढ़ सकते हैं।',
  why: 'वजह:',
  myRecordHere: 'यहाँ मेरा रिकॉर्ड',
  noAddress: 'इसे कहाँ भेजें?',
  noAddressBody: 'पता एक बार डालें, अगले ऑर्डर के लिए तैयार रहेगा।',
  addAddress: 'पता डालें',
};
