import type { pasteLink as en } from '../en/pasteLink';
import type { HindiOf } from '../HindiOf';

export const pasteLink: HindiOf<typeof en> = {
  title: 'कोई लिंक या कोड है?',
  purpose: 'जो आपके क्रिएटर ने भेजा, उसे पेस्ट करें।',
  field: 'लिंक या कोड',
  placeholder: 'यहाँ पेस्ट करें',
  paste: 'पेस्ट करें',
  go: 'खोलें',
  notFound: 'इससे कोई कम्युनिटी नहीं मिली। लिंक या कोड एक बार देखें।',
  scanTitle: 'स्कैन करके जुड़ें',
  scanHold: 'QR कोड को फ़्रेम के अंदर रखें',
  scanPhoto: 'फ़ोटो चुनें',
  cameraAsk: 'QR कोड स्कैन करने के लिए कैमरे की इजाज़त दें।',
  cameraAllow: 'कैमरा चालू करें',
};
