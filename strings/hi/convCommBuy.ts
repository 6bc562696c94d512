import type { convCommBuy as en } from '../en/convCommBuy';
import type { HindiOf } from '../HindiOf';

export const convCommBuy: HindiOf<typeof en> = {};
