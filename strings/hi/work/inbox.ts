import type { inbox as en } from '../../en/work/inbox';
import type { HindiOf } from '../../HindiOf';

export const inbox: HindiOf<typeof en> = {
  title: 'रिक्वेस्ट',
  purpose: 'सदस्य आपसे क्या बनवाना चाहते हैं। जो सबसे ज़रूरी है, वह सबसे ऊपर।',
  settings: 'रिक्वेस्ट की सेटिंग',
  money: 'ऑर्डर के पैसे',
  sections: {
    problems: 'समस्याएँ',
    new: 'आपके दाम का इंतज़ार',
    paid: 'पेमेंट हो गया, शुरू करें',
    making: 'आप बना रहे हैं',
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
  agoH: (hours) => `${hours} घंटे पहले`,
  yesterday: 'कल',
  none: 'अभी कोई रिक्वेस्ट नहीं',
  noneBody: 'जब कोई सदस्य आपसे कुछ बनवाना चाहेगा, वह यहाँ दिखेगा। उन्हें दिखाएँ कि आप क्या बनाते हैं।',
  seeStyles: 'मेरे डिज़ाइन देखें',
};
