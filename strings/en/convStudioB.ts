import { chats14 } from './convStudioB/chats14';
import { manageMem04 } from './convStudioB/manageMem04';
import { manageSafe22 } from './convStudioB/manageSafe22';

export const convStudioB = { chats14, manageMem04, manageSafe22 };
