import type { createCommunity as en } from '../en/createCommunity';
import type { HindiOf } from '../HindiOf';

export const createCommunity: HindiOf<typeof en> = {};
