import type { linkPage as en } from '../en/linkPage';
import type { HindiOf } from '../HindiOf';

export const linkPage: HindiOf<typeof en> = {};
