import type { common as en } from '../en/common';
import type { HindiOf } from '../HindiOf';

export const common: HindiOf<typeof en> = {};
