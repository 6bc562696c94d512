import type { convStudioB as en } from '../en/convStudioB';
import type { HindiOf } from '../HindiOf';
import { manageMem04 } from './convStudioB/manageMem04';

export const convStudioB: HindiOf<typeof en> = { manageMem04 };
