import type { groupSettings as en } from '../en/groupSettings';
import type { HindiOf } from '../HindiOf';

export const groupSettings: HindiOf<typeof en> = {
  title: 'ग्रुप की सेटिंग',
  archivedNote: 'यह ग्रुप आर्काइव है। आप पढ़ सकते हैं, पर कोई पोस्ट नहीं कर सकता।',
  invite: 'लोगों को बुलाएँ',
  approve: 'अंदर आने दें',
  reject: 'मना करें',
  accentNone: 'कोई रंग नहीं',
};
