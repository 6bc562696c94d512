import type { notifyMe as en } from '../en/notifyMe';
import type { HindiOf } from '../HindiOf';

export const notifyMe: HindiOf<typeof en> = { remindMe: 'याद दिलाएँ' };
