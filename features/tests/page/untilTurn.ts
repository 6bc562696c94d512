import type { TestDetail } from '@/contract/tests';
import { untilMoment } from '@/core/cache/untilMoment';

/** A page that waits for a test reads again when it opens, and when it closes. */
export const untilTurn = (test: Pick<TestDetail, 'state' | 'opensAt' | 'closesAt'> | undefined) =>
  untilMoment(test?.state === 'upcoming' ? test.opensAt : test?.state === 'open' ? test.closesAt : null);
