import { chat } from './convConsult/chat';
import type { convConsult as en } from '../en/convConsult';
import type { HindiOf } from '../HindiOf';

export const convConsult: HindiOf<typeof en> = { chat };
