import type { nicheExamples as en } from '../en/nicheExamples';
import type { HindiOf } from '../HindiOf';

export const nicheExamples: HindiOf<typeof en> = {};
