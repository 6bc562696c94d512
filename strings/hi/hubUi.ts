import type { hubUi as en } from '../en/hubUi';
import type { HindiOf } from '../HindiOf';

export const hubUi: HindiOf<typeof en> = {};
