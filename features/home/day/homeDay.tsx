import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { rupees } from '@/core/format/rupees';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';

import { ComingUpStrip } from '../comingUp/ComingUpStrip';
import { CreatorYourDay } from './CreatorYourDay';
import { creatorSummary } from './dayLists';
import { GlanceLine, type GlanceProps } from './GlanceLine';
import { MemberYourDay } from './MemberYourDay';
import { useCreatorDay } from './useCreatorDay';
import { useMemberDay } from './useMemberDay';

// The day on home: one line above the communities, and its rows below them, where they push nothing away.

export function CreatorGlance({ rows }: GlanceProps) {
  const { yourDay } = useStrings();
  const hindi = useLocale() === 'hi';
  const { todo, calendar, elsewhere, waitingPaise, now, loading, failure } = useCreatorDay();
  if (loading) return null;
  const line = creatorSummary(
    [...todo, ...calendar, ...elsewhere],
    waitingPaise ? rupees(waitingPaise) : null,
    now,
    yourDay,
    hindi,
  );
  return <GlanceLine line={line} rows={rows} retry={failure?.retry} />;
}

const useIsCreator = () => useMyCommunities().all.some(({ role }) => role === 'creator');

/** Waits for the whole day: rows that came later would push the strip down. */
const CreatorRows = () =>
  useCreatorDay().loading ? null : (
    <>
      <CreatorYourDay />
      <ComingUpStrip />
    </>
  );

function MemberRows() {
  const { loading, planned, comingUp } = useMemberDay();
  // "No plans today" would be untrue for a moment.
  if (loading && planned.length === 0 && comingUp.length === 0) return null;
  return (
    <>
      <MemberYourDay />
      <ComingUpStrip />
    </>
  );
}

export const DayRows = () => (useIsCreator() ? <CreatorRows /> : <MemberRows />);
