import type { phoneSelf as en } from '../en/phoneSelf';
import type { HindiOf } from '../HindiOf';

export const phoneSelf: HindiOf<typeof en> = {};
