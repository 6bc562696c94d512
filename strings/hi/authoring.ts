import type { authoring as en } from '../en/authoring';
import type { HindiOf } from '../HindiOf';

export const authoring: HindiOf<typeof en> = {};
