import type { simpleB as en } from '../en/simpleB';
import type { HindiOf } from '../HindiOf';

export const simpleB: HindiOf<typeof en> = {};
