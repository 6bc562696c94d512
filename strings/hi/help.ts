import type { help as en } from '../en/help';
import type { HindiOf } from '../HindiOf';

export const help: HindiOf<typeof en> = {};
