import type { paywall as en } from '../en/paywall';
import type { HindiOf } from '../HindiOf';

export const paywall: HindiOf<typeof en> = {};
