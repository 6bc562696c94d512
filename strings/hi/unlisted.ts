import type { unlisted as en } from '../en/unlisted';
import type { HindiOf } from '../HindiOf';

export const unlisted: HindiOf<typeof en> = {};
