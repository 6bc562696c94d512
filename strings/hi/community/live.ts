import type { live as en } from '../../en/community/live';
import type { HindiOf } from '../../HindiOf';

export const live: HindiOf<typeof en> = {
  liveNow: 'अभी लाइव',
  startsIn: (count, unit) => `${count} ${{ min: 'मिनट', hour: 'घंटे', day: 'दिन' }[unit]} में शुरू`,
  notYet: 'अभी शुरू नहीं हुआ',
  whenFreeShort: (when) => `${when} · मुफ़्त`,
  reminderOn: 'रिमाइंडर चालू',
  notifyMini: 'मुझे बताएँ',
  openMini: 'खोलें',
  sub: (community) => (community ? `${community} में लाइव` : 'लाइव'),
  note: 'सेशन शुरू होते ही यहीं चलेगा। यह पेज खुला रखें, या तब लौट आएँ।',
  notHeld: 'यह इस समय पर नहीं हुआ।',
  notHere: 'यह अब यहाँ नहीं होगा',
  seeItsPage: 'इसके इवेंट या क्लास के पेज पर देखें।',
};
