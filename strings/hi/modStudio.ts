import type { modStudio as en } from '../en/modStudio';
import type { HindiOf } from '../HindiOf';

export const modStudio: HindiOf<typeof en> = {};
