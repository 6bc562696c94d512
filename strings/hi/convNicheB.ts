import type { convNicheB as en } from '../en/convNicheB';
import type { HindiOf } from '../HindiOf';

export const convNicheB: HindiOf<typeof en> = {};
