import type { chatMenu as en } from '../en/chatMenu';
import type { HindiOf } from '../HindiOf';

export const chatMenu: HindiOf<typeof en> = {
  copy: 'कॉपी करें',
  copied: 'कॉपी हो गया',
};
