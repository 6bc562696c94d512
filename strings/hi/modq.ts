import type { modq as en } from '../en/modq';
import type { HindiOf } from '../HindiOf';

export const modq: HindiOf<typeof en> = {
  title: 'मॉडरेशन',
};
