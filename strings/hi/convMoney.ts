import type { convMoney as en } from '../en/convMoney';
import type { HindiOf } from '../HindiOf';

export const convMoney: HindiOf<typeof en> = {};
