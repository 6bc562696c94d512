import type { tasks as en } from '../en/tasks';
import type { HindiOf } from '../HindiOf';

export const tasks: HindiOf<typeof en> = {};
