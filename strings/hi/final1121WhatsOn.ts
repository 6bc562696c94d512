import type { final1121WhatsOn as en } from '../en/final1121WhatsOn';
import type { HindiOf } from '../HindiOf';

export const final1121WhatsOn: HindiOf<typeof en> = {
  whatsOnTitle: 'क्या चल रहा है',
  communities: 'कम्युनिटी',
  open: 'खोलें',
  join: 'जुड़ें',
  search: 'खोजें',
  closeSearch: 'खोज बंद करें',
  livePurpose: 'ये अभी चल रहे हैं',
  todayPurpose: 'इनके लिए अभी समय है',
};
