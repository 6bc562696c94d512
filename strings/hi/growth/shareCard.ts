import type { shareCard as en } from '../../en/growth/shareCard';
import { grouped } from '../../grouped';
import type { HindiOf } from '../../HindiOf';

export const shareCard: HindiOf<typeof en> = {
  title: 'शेयर कार्ड',
  purpose: 'एक तस्वीर, जिसमें आपका लिंक और स्कैन करने का कोड है।',
  whose: 'किसका कार्ड',
  me: 'मेरा',
  format: 'कहाँ डालेंगे',
  formats: { story: 'स्टोरी', post: 'पोस्ट', whatsapp: 'WhatsApp', linkedin: 'LinkedIn' },
  look: 'रूप',
  looks: { light: 'हल्का', dark: 'गहरा', brand: 'रंगीन', photo: 'फ़ोटो' },
  verified: 'वेरिफ़ाइड',
  members: (count) => `${grouped(count)} सदस्य`,
  join: 'जुड़ने के लिए स्कैन करें या खोलें',
  making: 'बन रहा है…',
  saved: 'सेव हो गया',
  sharedHint: 'तस्वीर के साथ अपना लिंक भी डालें, ताकि लोग उसे दबा सकें।',
  copiedHint: 'आपका लिंक कॉपी हो गया। तस्वीर सेव करें और दोनों साथ डालें।',
  failed: 'तस्वीर नहीं बन पाई। फिर से कोशिश करें।',
  noHandle: 'पहले अपने पेज का लिंक लें। कार्ड लोगों को वहीं ले जाता है।',
  toPage: 'लिंक लें',
};
