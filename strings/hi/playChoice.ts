import type { playChoice as en } from '../en/playChoice';
import type { HindiOf } from '../HindiOf';

export const playChoice: HindiOf<typeof en> = {};
