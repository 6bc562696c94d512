import type { shell as en } from '../en/shell';
import type { HindiOf } from '../HindiOf';

export const shell: HindiOf<typeof en> = {};
