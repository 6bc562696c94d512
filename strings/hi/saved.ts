import type { saved as en } from '../en/saved';
import type { HindiOf } from '../HindiOf';

export const saved: HindiOf<typeof en> = {
  saveA11y: 'सेव करें',
  savedA11y: 'सेव किया',
};
