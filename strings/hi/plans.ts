import type { plans as en } from '../en/plans';
import type { HindiOf } from '../HindiOf';

export const plans: HindiOf<typeof en> = {};
