import type { quickSignIn as en } from '../en/quickSignIn';
import type { HindiOf } from '../HindiOf';

export const quickSignIn: HindiOf<typeof en> = {};
