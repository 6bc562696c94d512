import type { links as en } from '../en/links';
import type { HindiOf } from '../HindiOf';

export const links: HindiOf<typeof en> = {};
