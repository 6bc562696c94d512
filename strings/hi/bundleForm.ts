import type { bundleForm as en } from '../en/bundleForm';
import type { HindiOf } from '../HindiOf';

export const bundleForm: HindiOf<typeof en> = {
  title: 'नया बंडल',
  editTitle: 'बंडल बदलें',
  purpose: 'प्लान, कोर्स और डाउनलोड एक साथ, एक दाम में बेचें।',
  name: 'नाम',
  nameExample: 'शुरुआती बंडल',
  about: 'यह किसके लिए है',
  price: 'दाम',
  mrp: 'MRP',
  contents: 'इसमें क्या है',
  plan: 'प्लान',
  planMonths: 'कितने समय के लिए',
  course: (price) => `कोर्स · ${price}`,
  download: (price) => `डाउनलोड · ${price}`,
  notSoldAlone: 'अलग से नहीं बिकता',
  tooLittle: 'बंडल में दो चीज़ें चाहिए। पहले पेड प्लान, कोर्स या डाउनलोड जोड़ें।',
  needItems: 'इसमें कम से कम दो चीज़ें रखें।',
  needPrice: 'दाम लिखें।',
  mrpTooLow: 'MRP दाम से ज़्यादा होना चाहिए।',
  save: 'सेव करें',
  takeOff: 'बिक्री रोकें',
  onSale: 'आपका बंडल बिक्री पर है',
};
