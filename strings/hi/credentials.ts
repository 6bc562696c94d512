import type { credentials as en } from '../en/credentials';
import type { HindiOf } from '../HindiOf';

export const credentials: HindiOf<typeof en> = {
  badgeA11y: (kind) => `जाँचा हुआ: ${kind}`,
  types: {
    sebi_ra: 'SEBI रिसर्च एनालिस्ट',
    sebi_ria: 'SEBI इन्वेस्टमेंट एडवाइज़र',
    dermatologist: 'स्किन के डॉक्टर',
    dietitian: 'डाइटीशियन',
    therapist: 'थेरेपिस्ट',
    fssai: 'FSSAI फ़ूड लाइसेंस',
  },
  short: {
    sebi_ra: 'SEBI RA',
    sebi_ria: 'SEBI RIA',
    dermatologist: 'स्किन के डॉक्टर',
    dietitian: 'डाइटीशियन',
    therapist: 'थेरेपिस्ट',
    fssai: 'FSSAI',
  },
  chatLine: {
    title: 'जान लेना अच्छा है',
    aboutNote: 'इस विषय के नियम ये लाइनें माँगते हैं, इसलिए zelmora इन्हें दिखाता है।',
    sebiRegistered: (kind, number) => `SEBI ${kind} ${number} · सिर्फ़ पढ़ाई के लिए`,
    sebi_registration_for_market_notes: 'सिर्फ़ पढ़ाई के लिए, निवेश की सलाह नहीं',
    dermatologist_for_treatment: 'स्किन की दिक्कत में डॉक्टर को दिखाएँ',
    ad_label_on_tagged_products: 'टैग किए प्रोडक्ट विज्ञापन हो सकते हैं',
    listing_link_required: 'नौकरी को कंपनी के अपने पेज पर ज़रूर देखें',
  },
};
