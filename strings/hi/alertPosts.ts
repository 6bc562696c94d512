import type { alertPosts as en } from '../en/alertPosts';
import type { HindiOf } from '../HindiOf';

export const alertPosts: HindiOf<typeof en> = {};
