import type { quietHours as en } from '../en/quietHours';

export const quietHours: typeof en = {
  title: 'शांत समय',
  subtitle: 'अलर्ट',
  purpose:
    'अलर्ट सुबह तक रुकते हैं। जिनमें तब देर हो जाएगी, वे उसी समय बजते हैं। सुबह जल्दी होने वाली क्लास या कॉल की याद शांत समय शुरू होने से पहले दिलाई जाती है।',
  off: 'अलर्ट कभी भी बजते हैं',
  window: (start, end) => `${start} से ${end}`,
  from: 'कब से',
  until: 'कब तक',
  change: 'बदलें',
  communities: 'इन कम्युनिटी में',
  held: 'सुबह तक रुकता है',
  forAll: (hours) => `सभी मेंबर के लिए: ${hours}`,
  rings: 'कभी भी बजता है',
};
