import type { convCreatorGrowth as en } from '../en/convCreatorGrowth';
import type { HindiOf } from '../HindiOf';

export const convCreatorGrowth: HindiOf<typeof en> = {};
