import type { convStudioB as en } from '../en/convStudioB';
import type { HindiOf } from '../HindiOf';
import { chats14 } from './convStudioB/chats14';
import { manageMem04 } from './convStudioB/manageMem04';
import { manageSafe22 } from './convStudioB/manageSafe22';

export const convStudioB: HindiOf<typeof en> = { chats14, manageMem04, manageSafe22 };
