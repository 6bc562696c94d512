/*
 * Hindi texts for a maker's list of requests: section headings by what each request waits for, the
 * button for the next step, and short notes on money and time.
 */
import type { inbox as en } from '../../en/work/inbox';
import type { HindiOf } from '../../HindiOf';

export const inbox: HindiOf<typeof en> = {
  title: 'रिक्वेस्ट',
  settings: 'रिक्वेस्ट की सेटिंग',
  money: 'ऑर्डर के पैसे',
  sections: {
    problems: 'समस्याएँ',
    new: 'आपके दाम का इंतज़ार',
    paid: 'पेमेंट हो गया, शुरू करें',
    making: 'बन रहे हैं',
    quoted: 'जवाब का इंतज़ार',
    delivered: 'पेमेंट, कूरियर या मंज़ूरी बाकी',
    done: 'पूरे हुए',
  },
  reply: 'जवाब दें',
  quote: 'दाम बताएँ',
  start: 'शुरू करें',
  photos: 'फ़ोटो भेजें',
  deliver: 'फ़ाइलें भेजें',
  open: 'खोलें',
  onHold: (money) => `${money} रुके हुए`,
  held: (money) => `${money} सुरक्षित`,
  by: (date) => `${date} तक`,
  agoMin: (minutes) => `${minutes} मिनट पहले`,
  // घंटे also fits a count of 1, because पहले asks for that form: "1 घंटे पहले".
  agoH: (hours) => `${hours} घंटे पहले`,
  yesterday: 'कल',
  none: 'अभी कोई रिक्वेस्ट नहीं',
  seeStyles: 'मेरे डिज़ाइन देखें',
};
