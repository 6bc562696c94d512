/*
 * Builds a Hindi line with a test rank and its change since the previous test.
 */
import type { topUp as en } from '../../en/tests/topUp';
import { grouped } from '../../grouped';

const change = (top: number | null, previousTop: number | null, moved: number | null) => {
  // Zero is tested before the null check, so "no movement" gets its own phrase.
  if (moved === 0) return 'पिछले टेस्ट जितनी ही जगह';
  // The sign picks the direction and is then dropped: -12 gives 12 places down.
  if (moved !== null) return `${grouped(Math.abs(moved))} स्थान ${moved > 0 ? 'ऊपर' : 'नीचे'}`;
  // Without a movement figure, the earlier percentage is shown only if it differs from the present
  // one.
  return previousTop && top !== null && previousTop !== top ? `पहले टॉप ${previousTop}%` : '';
};

/**
 * Empty parts are filtered out, so no stray dot appears. With top 5, previous 8 and moved null the
 * result is "टॉप 5% · पहले टॉप 8%".
 */
export const topUp: typeof en = (top, previousTop, moved) =>
  [top === null ? '' : `टॉप ${top}%`, change(top, previousTop, moved)].filter(Boolean).join(' · ');
