import type { credentials as en } from '../en/credentials';
import type { HindiOf } from '../HindiOf';
import { postNotices } from './postNotices';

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
  form: {
    title: 'रजिस्ट्रेशन या डिग्री जोड़ें',
    purpose: 'हम एक दिन में जाँचते हैं।',
    type: 'यह क्या है?',
    number: 'रजिस्ट्रेशन नंबर',
    holder: 'कागज़ पर लिखा नाम',
    document: 'कागज़',
    documentHint: 'PDF या फ़ोटो',
    uploading: (percent) => `अपलोड हो रहा है, ${percent}%`,
    givenBy: 'किसने दिया',
    issuedYear: 'किस साल मिला',
    validUntil: 'कब तक चलेगा',
    noDate: 'कोई आख़िरी तारीख़ नहीं',
    clearDate: 'तारीख़ हटाएँ',
    send: 'भेजें',
    sent: 'भेज दिया। जाँच होते ही बताएँगे',
    missing: {
      type: 'चुनें कि यह क्या है',
      number: 'नंबर वैसे लिखें जैसा कागज़ पर है',
      holderName: 'नाम वैसे लिखें जैसा कागज़ पर है',
      file: 'कागज़ जोड़ें',
      issuedYear: 'यह साल सही नहीं है',
    },
    waits: 'कागज़ अभी अपलोड हो रहा है',
  },
  list: {
    add: 'रजिस्ट्रेशन या डिग्री जोड़ें',
    none: 'अभी यहाँ कुछ नहीं है',
    withdrawn: 'यह कागज़ हट जाएगा। आप इसे कभी भी फिर भेज सकते हैं।',
    status: {
      pending: 'जाँच चल रही है',
      verified: 'जाँचा हुआ',
      rejected: 'मंज़ूर नहीं हुआ',
      expired: 'समय पूरा हो गया',
    },
    until: (date) => `${date} तक चलेगा`,
  },
  chatLine: postNotices.chatLine,
};
