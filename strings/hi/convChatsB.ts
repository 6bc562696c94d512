import type { convChatsB as en } from '../en/convChatsB';
import type { HindiOf } from '../HindiOf';

export const convChatsB: HindiOf<typeof en> = {};
