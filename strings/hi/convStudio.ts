import type { convStudio as en } from '../en/convStudio';
import type { HindiOf } from '../HindiOf';

export const convStudio: HindiOf<typeof en> = {};
