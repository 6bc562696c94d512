/*
 * Groups the Hindi wording for a seller's bookings and call hours under one typed object.
 */
import type { convEventsManage as en } from '../en/convEventsManage';
import type { HindiOf } from '../HindiOf';
import { manageSell16 } from './convEventsManage/manageSell16';
import { manageSell17 } from './convEventsManage/manageSell17';

export const convEventsManage: HindiOf<typeof en> = {
  manageSell16,
  manageSell17,
};
