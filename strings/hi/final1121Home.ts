import type { final1121Home as en } from '../en/final1121Home';
import type { HindiOf } from '../HindiOf';

export const final1121Home: HindiOf<typeof en> = {};
