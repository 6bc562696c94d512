import type { formsLayout as en } from '../en/formsLayout';
import type { HindiOf } from '../HindiOf';

export const formsLayout: HindiOf<typeof en> = {};
