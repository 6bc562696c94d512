import type { convMembers as en } from '../en/convMembers';
import type { HindiOf } from '../HindiOf';

export const convMembers: HindiOf<typeof en> = {};
