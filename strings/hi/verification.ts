import type { verification as en } from '../en/verification';
import type { HindiOf } from '../HindiOf';

export const verification: HindiOf<typeof en> = {
  incomplete: 'अभी कुछ बाकी है। चारों स्टेप एक बार देख लें।',
  todo: {
    purpose: 'सभी कम्युनिटी के लिए एक ही बार। PAN कार्ड पास रखें, करीब 5 मिनट लगेंगे।',
    // The total 4 is part of the text, as is चारों in `incomplete` and `redo.body`, so all three
    // change if the number of steps does. A count of 3 gives "4 में से 3 हो गए".
    done: (count) => `4 में से ${count} हो गए`,
    meta: {
      identity: 'आपका नाम, PAN और जन्म की तारीख़',
      selfie: 'आपके चेहरे की फ़ोटो, अभी खींची हुई',
      bank: 'आपके नाम का अकाउंट',
      social: 'आपका Instagram या YouTube',
    },
    filled: 'भर दिया',
    // The step goes in as it comes, so it has to be Hindi already.
    next: (step) => `आगे: ${step}`,
    send: 'जाँच के लिए भेजें',
    // Nothing is formatted here: the amount must bring its own currency sign.
    held: (amount) => `${amount} वेरिफ़िकेशन होने तक आपके लिए रखे हैं।`,
    code: 'क्या आपका कोड अब भी प्रोफ़ाइल में है?',
  },
  redo: {
    title: 'कुछ जानकारी फिर से देखनी है',
    body: 'चारों स्टेप एक बार और भरें। आपका PAN और बैंक नंबर हम इस फ़ोन पर नहीं रखते।',
    again: 'फिर से भेजें',
    failed: {
      identity: 'आपका नाम या PAN नहीं मिला',
      selfie: 'आपका चेहरा साफ़ नहीं दिखा',
      bank: 'बैंक को यह अकाउंट नहीं मिला',
      social: 'आपकी प्रोफ़ाइल में कोड नहीं मिला',
    },
  },
  verified: {
    title: 'आपका वेरिफ़िकेशन हो गया',
    body: 'अब आप अपनी सभी कम्युनिटी में बेच सकते हैं।',
    back: 'मैनेज पर वापस',
    credential: 'अपना रजिस्ट्रेशन या डिग्री जोड़ें',
  },
  form: {
    next: 'आगे',
    change: 'बदलें',
    purpose: {
      identity: 'जैसा आपके PAN कार्ड पर छपा है।',
      bank: 'अकाउंट आपके अपने नाम का हो: हम बैंक से पूछते हैं।',
    },
    legalName: 'आपका पूरा नाम',
    pan: 'PAN',
    panWrong: 'PAN ऐसा होता है: ABCDE1234F',
    dob: 'जन्म की तारीख़',
    account: 'अकाउंट नंबर',
    accountAgain: 'अकाउंट नंबर एक बार और',
    ifsc: 'IFSC',
    ifscWrong: 'IFSC ऐसा होता है: HDFC0000128',
    holder: 'अकाउंट किसके नाम है',
    missing: 'इसे भरें',
  },
  selfie: {
    tips: ['अच्छी रोशनी', 'बिना धूप के चश्मे', 'सिर्फ़ आप'],
    uploading: 'आपकी सेल्फ़ी जा रही है …',
    again: 'फिर से लें',
    scan: 'इसे अपने फ़ोन के कैमरे से स्कैन करें',
    scanBody: 'वहाँ इसी अकाउंट से साइन इन करके सेल्फ़ी लें। यह पेज फिर अपने आप आगे बढ़ेगा।',
    hideCode: 'कोड छिपाएँ',
    handedTitle: 'आपकी सेल्फ़ी कंप्यूटर पर पहुँच गई',
    handedBody: 'अब वहीं आगे बढ़ें। यह पेज आप बंद कर सकते हैं।',
  },
  social: {
    link: 'आपकी प्रोफ़ाइल का लिंक',
    linkHint: 'Instagram या YouTube',
    linkWrong: 'यह Instagram या YouTube प्रोफ़ाइल का लिंक नहीं है',
    looksAt: (address) => `हम ${address} देखेंगे`,
    sebi: 'SEBI रजिस्ट्रेशन नंबर',
    sebiHint: 'सिर्फ़ अगर आप निवेश की सलाह देते हैं',
  },
};
