/*
 * Gathers the organiser's texts for trips, rooms, bookings and calls. Shorthand keys take the
 * import names, so renaming an import changes the key as well.
 */
import { manageSell13 } from './convEventsManage/manageSell13';
import { manageSell36 } from './convEventsManage/manageSell36';
import { manageSell16 } from './convEventsManage/manageSell16';
import { manageSell17 } from './convEventsManage/manageSell17';

export const convEventsManage = {
  manageSell13,
  manageSell36,
  manageSell16,
  manageSell17,
};
