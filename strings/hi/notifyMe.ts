import type { notifyMe as en } from '../en/notifyMe';
import type { HindiOf } from '../HindiOf';

export const notifyMe: HindiOf<typeof en> = {
  tellHolders: 'मेहमानों को बताएँ',
  tellHoldersSwitch: 'उन्हें सूचना भेजें',
  remindMe: 'याद दिलाएँ',
};
