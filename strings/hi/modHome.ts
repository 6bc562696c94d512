import type { modHome as en } from '../en/modHome';
import type { HindiOf } from '../HindiOf';

export const modHome: HindiOf<typeof en> = {};
