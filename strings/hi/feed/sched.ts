import type { sched as en } from '../../en/feed/sched';
import { planned } from './writing';
import type { HindiOf } from '../../HindiOf';

export const sched: HindiOf<typeof en> = {
  button: 'बाद में भेजें',
  sub: 'दिन और समय चुनें।',
  set: 'यह समय रखें',
  pickDate: 'दिन',
  today: 'आज',
  tomorrow: 'कल',
  otherDay: 'कोई और दिन',
  time: 'समय',
  otherTime: 'कोई और समय',
  gone: 'आगे का कोई समय चुनें',
  hour: 'घंटा',
  minute: 'मिनट',
  amPm: 'सुबह या शाम',
  am: 'AM',
  pm: 'PM',
  goesOut: (time) => `भेजें दबाएँ, यह ${time} बजे जाएगा`,
  ...planned,
  closeTip: 'यह टिप हटाएँ',
  sendNow: 'अभी भेजें',
};
