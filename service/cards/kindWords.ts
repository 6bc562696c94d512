import type { LocaleCode } from '@/contract/account';

const inHindi: Record<string, string> = {
  Course: 'कोर्स',
  Event: 'इवेंट',
  Group: 'ग्रुप',
  Channel: 'चैनल',
  Post: 'पोस्ट',
  Job: 'जॉब',
  Call: 'कॉल',
  Batch: 'बैच',
  'Made to order': 'ऑर्डर पर बना',
  Reel: 'रील',
  Consult: 'पेड चैट',
  Report: 'रिपोर्ट',
  Giveaway: 'गिवअवे',
  Challenge: 'चैलेंज',
  Product: 'प्रोडक्ट',
  Program: 'प्रोग्राम',
  Live: 'लाइव',
  Task: 'टास्क',
  'Test series': 'टेस्ट सीरीज़',
  Tournament: 'टूर्नामेंट',
  'a month': 'हर महीने',
  'a quarter': 'हर 3 महीने',
  'a year': 'हर साल',
  'a minute': 'हर मिनट',
  'and up': 'से शुरू',
};

/** What kind of thing a link leads to, and what its price is for. */
export const kindWord = (word: string, locale: LocaleCode) => (locale === 'hi' && inHindi[word]) || word;
