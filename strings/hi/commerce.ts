import type { commerce as en } from '../en/commerce';
import type { HindiOf } from '../HindiOf';

export const commerce: HindiOf<typeof en> = {};
