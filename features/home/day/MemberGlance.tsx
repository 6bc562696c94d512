import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';

import { memberSummary } from './dayLists';
import { GlanceLine, type GlanceProps } from './GlanceLine';
import { useMemberDay } from './useMemberDay';

export function MemberGlance({ rows }: GlanceProps) {
  const { yourDay } = useStrings();
  const hindi = useLocale() === 'hi';
  const { planned, now, loading, failure } = useMemberDay();
  if (loading) return null;
  const line = memberSummary(planned, now, yourDay, hindi);
  return <GlanceLine line={line} rows={rows} retry={failure?.retry} />;
}
