import type { convEventsManage as en } from '../en/convEventsManage';
import type { HindiOf } from '../HindiOf';

export const convEventsManage: HindiOf<typeof en> = {};
