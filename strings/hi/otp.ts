import type { otp as en } from '../en/otp';
import type { HindiOf } from '../HindiOf';

export const otp: HindiOf<typeof en> = {};
