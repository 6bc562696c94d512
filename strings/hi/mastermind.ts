import type { mastermind as en } from '../en/mastermind';
import type { HindiOf } from '../HindiOf';

export const mastermind: HindiOf<typeof en> = {};
