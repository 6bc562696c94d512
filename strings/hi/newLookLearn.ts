import type { newLookLearn as en } from '../en/newLookLearn';
import type { HindiOf } from '../HindiOf';

export const newLookLearn: HindiOf<typeof en> = {};
