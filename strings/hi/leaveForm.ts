import type { leaveForm as en } from '../en/leaveForm';
import type { HindiOf } from '../HindiOf';

export const leaveForm: HindiOf<typeof en> = {};
