import type { includedBuyer as en } from '../en/includedBuyer';
import type { HindiOf } from '../HindiOf';

export const includedBuyer: HindiOf<typeof en> = {};
