import type { newLookManage as en } from '../en/newLookManage';
import type { HindiOf } from '../HindiOf';

export const newLookManage: HindiOf<typeof en> = {
  calendar: { today: 'आज' },
};
