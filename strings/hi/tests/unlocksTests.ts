/*
 * Says in Hindi how many tests an item unlocks.
 */
import type { unlocksTests as en } from '../../en/tests/unlocksTests';

/**
 * Zero reads as "all its tests", not as none; 1 takes the singular verb.
 */
export const unlocksTests: typeof en = (count) =>
  count === 0 ? 'इससे इसके सभी टेस्ट खुलेंगे' : `इससे ${count} टेस्ट ${count === 1 ? 'खुलेगा' : 'खुलेंगे'}`;
