import type { horoscope as en } from '../../en/compose/horoscope';

export const horoscope: typeof en = {
  copied: (count) => (count === 1 ? '1 राशि कॉपी हुई' : `${count} राशियाँ कॉपी हुईं`),
  details: 'ब्योरा',
  detailsHide: 'ब्योरा छिपाएँ',
  forSign: (sign) => `${sign} का राशिफल`,
  goodTime: 'शुभ समय',
  goodTimePh: 'शाम 4 से 6',
  luckyColour: 'शुभ रंग',
  luckyColourPh: 'पीला',
  luckyNumber: 'शुभ अंक',
  luckyNumberPh: '7',
  nothingYesterday: 'शुरू करने के लिए कोई पिछला राशिफल नहीं मिला।',
  ratingHint: '1 यानी मुश्किल, 5 यानी बहुत अच्छा',
  textHint: 'इस राशि के लिए कुछ लाइनें',
};
