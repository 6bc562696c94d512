import type { clinic as en } from '../../en/nicheB/clinic';
import type { HindiOf } from '../../HindiOf';

export const clinic: HindiOf<typeof en> = {
  tryThisBy: (name) => `${name} का सुझाव: यह आज़माएँ`,
  copy: 'कॉपी करें',
  copied: 'प्रॉम्प्ट कॉपी हो गया',
  notCopied: 'कॉपी नहीं हुआ। टेक्स्ट चुनकर कॉपी करें।',
  whyItWorks: 'क्यों चलता है',
  markedBy: (name) => `${name} ने बताया:`,
  markedByAsker: 'पूछने वाले ने बताया:',
  fixed: 'हल हो गया',
  markHint: 'काम आया?',
  markFixed: 'चल गया',
  notFixed: 'हल नहीं हुआ',
  postFix: 'हल पोस्ट करें',
  verdicts: { pick: 'पहली पसंद', good: 'अच्छा', ok: 'ठीक-ठाक', skip: 'रहने दें' },
  pricesChange: 'दाम बदलते रहते हैं।',
  notSponsored: 'यह स्पॉन्सर्ड नहीं है।',
  notSponsoredLead: 'यह स्पॉन्सर्ड नहीं है। पैसे लेकर लिखी पोस्ट पर हमेशा लिखा होता है',
  adLabel: 'पेड पार्टनरशिप',
};
