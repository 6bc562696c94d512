import type { convHome as en } from '../en/convHome';
import type { HindiOf } from '../HindiOf';

export const convHome: HindiOf<typeof en> = {};
