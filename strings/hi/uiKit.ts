import type { uiKit as en } from '../en/uiKit';
import type { HindiOf } from '../HindiOf';

export const uiKit: HindiOf<typeof en> = {};
