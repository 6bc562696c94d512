import type { lookForm as en } from '../en/lookForm';
import type { HindiOf } from '../HindiOf';
import { look } from './compose/look';

export const lookForm: HindiOf<typeof en> = {
  ...look,
  title: 'नया लुक',
  purpose: 'एक फ़ोटो। जो पहना है उसे टैग करें, सदस्य उसे ख़रीद सकेंगे।',
  noPhoto: 'फ़ोटो से शुरू करें',
  addPhoto: 'फ़ोटो जोड़ें',
  uploading: (percent) => `अपलोड हो रही है, ${percent}%`,
  uploadFailed: 'फ़ोटो अपलोड नहीं हुई।',
  addPiece: 'चीज़ टैग करें',
  piece: (number) => `चीज़ ${number}`,
  name: 'नाम',
  namePh: 'नीला कुर्ता',
  price: 'दाम',
  link: 'लिंक',
  linkPh: 'जहाँ यह बिकती है',
  fromMarket: 'आपकी दुकान या पसंद से',
  removePiece: 'हटाएँ',
  lookTitle: 'टाइटल',
  lookTitlePh: 'ऑफ़िस के लंबे दिन के लिए नीला',
  series: 'सीरीज़',
  seriesPh: 'ऑफ़िस का हफ़्ता',
  stylist: 'इस लुक के साथ कॉल ऑफ़र करें',
  none: 'कोई नहीं',
  needsPhoto: 'पहले फ़ोटो जोड़ें।',
  needsTitle: 'लुक को टाइटल दें।',
  needsName: (number) => `चीज़ ${number} का नाम लिखें।`,
  badLink: (number) => `चीज़ ${number} का लिंक जाँचें।`,
  post: 'पोस्ट करें',
  posted: 'लुक पोस्ट हो गया',
};
