import { demoId } from '../frame/ids';
import type { StoredCommunity } from '../world/StoredCommunity';

/** The plan that opens a community whose entry is paid. */
export const entryProductOf = ({ handle }: StoredCommunity) => demoId(`product ${handle} entry`);

/** What it takes to get in, as anybody may know it. */
export const doorOf = ({ entry }: StoredCommunity) => ({
  isFree: entry !== 'payment',
  asksFirst: entry === 'approval',
});
