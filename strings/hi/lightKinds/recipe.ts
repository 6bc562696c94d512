import type { recipe as en } from '../../en/lightKinds/recipe';
import type { HindiOf } from '../../HindiOf';

export const recipe: HindiOf<typeof en> = {
  kind: 'रेसिपी',
  dietLabel: 'आहार',
  diet: { veg: 'शाकाहारी', egg: 'अंडा', non_veg: 'मांसाहारी' },
  cookIt: 'बनाएँ',
  addToList: 'लिस्ट में जोड़ें',
  added: 'आपकी लिस्ट में है',
  fewer: 'कम लोग',
  more: 'ज़्यादा लोग',
  timeUp: 'समय पूरा',
  stopTimer: 'टाइमर रोकें',
  startTimer: (clock) => `${clock} का टाइमर चलाएँ`,
  cookingFor: 'कितने लोगों के लिए',
  steps: 'स्टेप',
  protein: (grams) => `${grams} ग्राम प्रोटीन`,
  postedIn: (group) => (group ? `${group} में पोस्ट हो गई` : 'पोस्ट हो गई'),
  listIsFor: (serves) => `लिस्ट में ${serves} ${serves === 1 ? 'व्यक्ति' : 'लोगों'} के हिसाब से सामान जुड़ेगा।`,
  gone: 'यह रेसिपी अब नहीं है',
};
