import type { blocks as en } from '../en/blocks';
import type { HindiOf } from '../HindiOf';

export const blocks: HindiOf<typeof en> = {};
