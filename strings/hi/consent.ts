import type { consent as en } from '../en/consent';
import type { HindiOf } from '../HindiOf';

export const consent: HindiOf<typeof en> = {};
