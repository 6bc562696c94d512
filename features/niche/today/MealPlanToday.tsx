import { useRouter } from 'expo-router';

import type { Program, ProgramProgress } from '@/contract/programs';
import { useStrings } from '@/core/locale/useStrings';
import { useProgramProgress } from '@/features/programs/usePrograms';
import { useTodayProgram } from '@/features/programs/useTodayProgram';
import { toHref } from '@/shell/toHref';

import { TodayCard } from './TodayCard';

/** Sunday is 0; null when no check-in is owed. */
function checkinWeekday({ checkinWeekday: usual }: Program, next?: ProgramProgress['nextCheckin']) {
  if (next) return next.submitted ? null : new Date(next.dueOn).getUTCDay();
  return usual === null ? null : usual % 7;
}

/** Today in the member's meal plan. */
export function MealPlanToday({ communityId }: { communityId: string }) {
  const { nicheB, niche, programs } = useStrings();
  const router = useRouter();
  const { program: followed, dayNo, day } = useTodayProgram(communityId, 'meal');
  // Without a meal plan the member's program of another kind comes, which is not for this card.
  const program = followed?.kind === 'meal' ? followed : null;
  const progress = useProgramProgress(communityId, program?.id).data;
  if (!program || !dayNo) return null;

  const meal = day?.items.find(({ done }) => !done) ?? day?.items[0];
  const weekday = checkinWeekday(program, progress?.nextCheckin);
  const page = `/community/${communityId}/programs/${program.id}`;
  return (
    <TodayCard
      icon="utensils"
      kick={nicheB.today.dayOf(dayNo, program.days)}
      title={program.title}
      meta={meal?.swapped ?? meal?.title}
      bar={dayNo / Math.max(1, program.days)}
      actions={[
        { title: niche.widget.openPlan, onPress: () => router.push(toHref(page)) },
        weekday !== null && {
          title: niche.widget.checkinDue(programs.weekdayShort[weekday] ?? ''),
          onPress: () => router.push(toHref(`${page}/checkin`)),
        },
      ]}
    />
  );
}
