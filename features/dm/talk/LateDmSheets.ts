import { lateSheet } from '@/kit/sheet/lateSheet';

/** What can be done with a message of a direct chat. Its code comes after that of the chat. */
export const LateDmSheets = lateSheet(
  async () => (await import('./DmMessageSheets')).DmMessageSheets,
  ({ asked }) => asked !== null,
);
