import type { switchCommunity as en } from '../en/switchCommunity';
import type { HindiOf } from '../HindiOf';

export const switchCommunity: HindiOf<typeof en> = {};
