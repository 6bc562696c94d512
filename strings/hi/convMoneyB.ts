import type { convMoneyB as en } from '../en/convMoneyB';
import type { HindiOf } from '../HindiOf';

export const convMoneyB: HindiOf<typeof en> = {};
