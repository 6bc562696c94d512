import type { alertsForms as en } from '../en/alertsForms';
import type { HindiOf } from '../HindiOf';

export const alertsForms: HindiOf<typeof en> = {};
