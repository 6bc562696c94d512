import type { presets as en } from '../../en/intake/presets';
import type { HindiOf } from '../../HindiOf';

const you = 'आपके बारे में';
const partner = 'आपके साथी के बारे में';

export const presets: HindiOf<typeof en> = {
  birth: {
    full_name: { label: 'पूरा नाम', section: you },
    birth_date: { label: 'जन्म की तारीख़', section: you },
    birth_time: { label: 'समय', section: you },
    birth_place: { label: 'जन्म की जगह', hint: 'शहर और राज्य', section: you },
  },
  goals: { question: { label: 'आप क्या जानना चाहते हैं?' } },
  child: { child_age: { label: 'आपका बच्चा कितने साल का है?' } },
  file: { file: { label: 'आपकी फ़ाइल', hint: 'फ़ोटो या PDF' } },
  partner: {
    partner_name: { label: 'पूरा नाम', section: partner },
    partner_day: { label: 'जन्म की तारीख़', section: partner },
    partner_time: { label: 'समय', section: partner },
    partner_town: { label: 'जन्म की जगह', hint: 'शहर और राज्य', section: partner },
  },
  skin: {
    skin_type: { label: 'आपकी त्वचा', options: ['रूखी', 'तैलीय', 'मिली-जुली', 'नाज़ुक', 'पता नहीं'] },
    skin_concerns: {
      label: 'क्या परेशानी है?',
      options: ['मुँहासे', 'दाग-धब्बे', 'रूखापन', 'झुर्रियाँ', 'इनमें से कोई नहीं'],
    },
    skin_products: { label: 'अभी क्या लगाते हैं?' },
    skin_photos: { label: 'दिन की रोशनी में आपकी त्वचा', hint: 'बिना फ़िल्टर, बिना मेकअप।' },
  },
  style: {
    height_cm: { label: 'लंबाई, सेमी' },
    style_budget: { label: 'बजट, ₹' },
    style_occasions: { label: 'किस मौके के लिए?', options: ['दफ़्तर', 'रोज़ के लिए', 'शादी', 'त्योहार', 'सफ़र'] },
    style_photos: { label: 'आपकी पसंद के कपड़े', hint: 'अपने, या कहीं देखे हुए।' },
  },
};
