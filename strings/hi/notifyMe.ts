import type { notifyMe as en } from '../en/notifyMe';
import type { HindiOf } from '../HindiOf';

export const notifyMe: HindiOf<typeof en> = {
  tellHolders: 'मेहमानों को बताएँ',
  tellHoldersSwitch: 'उन्हें अलर्ट भेजें',
  remindMe: 'याद दिलाएँ',
};
