import type { offerForm as en } from '../en/offerForm';
import type { HindiOf } from '../HindiOf';

export const offerForm: HindiOf<typeof en> = {
  sub: 'अपनी कोई चीज़ कार्ड बनाकर पोस्ट करें।',
  none: 'इस तरह का अभी कुछ पब्लिश नहीं है',
  noneLine: 'पहले पब्लिश करें, फिर यहाँ ऑफ़र करें।',
  change: 'बदलें',
  chooseFirst: 'पहले चुनें कि क्या ऑफ़र करना है',
  types: { none: 'छूट नहीं', percent: '% छूट', amount: '₹ छूट' },
  off: { percent: 'कितने प्रतिशत छूट', amount: 'कितने रुपये छूट' },
  badPercent: '1 से 99 के बीच की संख्या लिखें',
  badAmount: (price) => `${price} से कम रकम लिखें`,
  membersPay: (price) => `मेंबर देखेंगे: ${price}`,
  hours: (count) => `${count} घंटे`,
  days: (count) => `${count} दिन`,
  noEnd: 'कोई सीमा नहीं',
  text: 'दो शब्द (चाहें तो)',
  textExample: 'यह किसके लिए है, और अभी क्यों?',
  post: 'ऑफ़र पोस्ट करें',
};
