import type { convMeB as en } from '../en/convMeB';
import type { HindiOf } from '../HindiOf';

export const convMeB: HindiOf<typeof en> = {};
