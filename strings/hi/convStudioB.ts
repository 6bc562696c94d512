import type { convStudioB as en } from '../en/convStudioB';
import type { HindiOf } from '../HindiOf';

export const convStudioB: HindiOf<typeof en> = {};
