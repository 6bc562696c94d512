import type { consult as en } from '../en/consult';
import type { HindiOf } from '../HindiOf';

export const consult: HindiOf<typeof en> = {
  done: 'हो गया',
};
