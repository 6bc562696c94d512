import type { hubMastermind as en } from '../en/hubMastermind';
import type { HindiOf } from '../HindiOf';

export const hubMastermind: HindiOf<typeof en> = {};
