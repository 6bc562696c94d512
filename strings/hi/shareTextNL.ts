import type { shareTextNL as en } from '../en/shareTextNL';
import { months } from './months';

/** Complete, as share texts are also written without the merged table. */
export const shareTextNL: typeof en = {
  seeIt: 'zelmora पर देखें:',
  link: 'लिंक:',
  from: (community, creator) =>
    creator ? `zelmora पर ${community} से, ${creator} की ओर से` : `zelmora पर ${community} से`,
  sharedFrom: 'zelmora से शेयर किया गया',
  jobTitle: (role, company) => `${company} में ${role}`,
  lastDate: (date) => `आख़िरी तारीख़ ${date}`,
  walkInTill: (date) => `वॉक-इन ${date} तक`,
  educationOnly: 'सिर्फ़ पढ़ाई के लिए, निवेश की सलाह नहीं।',
  sebi: (registration) => `SEBI रजि. ${registration}`,
  days: ['रवि', 'सोम', 'मंगल', 'बुध', 'गुरु', 'शुक्र', 'शनि'],
  months,
  day: (weekday, dayOfMonth, month) => `${weekday} ${dayOfMonth} ${month}`,
  cardTitle: 'मैसेज',
  cardHint: 'यह टेक्स्ट तस्वीर के साथ जाता है।',
  copy: 'कॉपी',
  copied: 'मैसेज कॉपी हो गया',
  pasteWithPicture: 'मैसेज कॉपी हो गया। इसे तस्वीर के साथ पेस्ट करें।',
  captionCopied: (app) => `कैप्शन कॉपी हो गया। इसे ${app} में पेस्ट करें।`,
};
