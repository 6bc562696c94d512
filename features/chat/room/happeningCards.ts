/** What stands in the sheet of `Happening`. It is fetched once there is something to show. */
export { CheckinCard } from '../challenge/CheckinCard';
export { CompactPicks } from '../picks/CompactPicks';
