import type { forms as en } from '../en/forms';
import type { HindiOf } from '../HindiOf';

export const forms: HindiOf<typeof en> = {};
