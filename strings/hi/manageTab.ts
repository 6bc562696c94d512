import type { manageTab as en } from '../en/manageTab';
import type { HindiOf } from '../HindiOf';

export const manageTab: HindiOf<typeof en> = {};
