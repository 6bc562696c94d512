import type { suspended as en } from '../en/suspended';
import type { HindiOf } from '../HindiOf';

export const suspended: HindiOf<typeof en> = {};
