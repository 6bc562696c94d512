import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { ProgramItem } from '@/contract/programs';
import { useStrings } from '@/core/locale/useStrings';
import { activeProgram } from '@/features/programs/pickProgram';
import { useProgram, useProgramList } from '@/features/programs/usePrograms';
import { useTickItem } from '@/features/programs/useTickItem';
import { StepLine } from '@/kit/rows/StepLine';
import { toHref } from '@/shell/toHref';

import { useTicks } from '../widgets/useTicks';
import { useWidgetItem } from '../widgets/useWidgetItem';
import { TodayCard } from './TodayCard';

const EVENING_FROM_HOUR = 15;

const isEvening = ({ part = '' }: ProgramItem) => /^(pm\b|evening|night|शाम|रात)/i.test(part.trim());

function useDayItems(communityId: string, programId: string | undefined, day: number) {
  const { data, isLoading } = useProgram(communityId, programId);
  return { items: data?.dayList.find((each) => each.day === day)?.items ?? [], isLoading };
}

/** Today's steps: of the routine that the member follows, else of the creator's routine post. */
export function RoutineToday({ communityId }: { communityId: string }) {
  const list = useProgramList(communityId);
  // Only a run that goes on keeps ticks.
  const program = activeProgram(
    list.data?.filter(
      ({ kind, locked, myProgress }) => kind === 'practice' && !locked && !myProgress?.completedAt,
    ),
  );
  const day = program?.myProgress?.currentDay ?? 1;
  const { items, isLoading } = useDayItems(communityId, program?.id, day);
  if (list.isLoading || isLoading) return null;
  if (!program || items.length === 0) return <RoutinePostToday communityId={communityId} />;
  return (
    <RoutineProgramToday
      key={`${program.id} ${day}`}
      communityId={communityId}
      programId={program.id}
      day={day}
    />
  );
}

function RoutineProgramToday(props: { communityId: string; programId: string; day: number }) {
  const { communityId, programId, day } = props;
  const { nicheB, niche } = useStrings();
  const router = useRouter();
  const tick = useTickItem(communityId, programId);
  const { items } = useDayItems(communityId, programId, day);
  const halves = { am: items.filter((item) => !isEvening(item)), pm: items.filter(isEvening) };
  const [half, setHalf] = useState<'am' | 'pm'>(() =>
    halves.pm.length === 0 || (halves.am.length > 0 && new Date().getHours() < EVENING_FROM_HOUR)
      ? 'am'
      : 'pm',
  );

  const texts = nicheB.today;
  const other = half === 'am' ? 'pm' : 'am';
  const shown = halves[half];
  const doneCount = shown.filter(({ done }) => done).length;
  return (
    <TodayCard
      icon="star"
      kick={half === 'pm' ? texts.pmRoutine : texts.amRoutine}
      right={niche.widget.stepsDone(doneCount, shown.length)}
      actions={[
        {
          title: doneCount > 0 ? texts.continueRoutine : texts.startRoutine,
          onPress: () => router.push(toHref(`/community/${communityId}/routine/${programId}`)),
        },
        halves[other].length > 0 && {
          title: half === 'pm' ? texts.switchToAm : texts.switchToPm,
          onPress: () => setHalf(other),
        },
      ]}
    >
      <Ticks
        steps={shown.map(({ title, idx, done }) => ({
          title,
          done,
          toggle: () => tick({ day, idx, done: !done }),
        }))}
      />
    </TodayCard>
  );
}

function RoutinePostToday({ communityId }: { communityId: string }) {
  const strings = useStrings();
  const { item } = useWidgetItem(communityId, 'routine');
  const steps = item?.steps ?? [];
  const { done, count, toggle } = useTicks(item?.stepsKey, steps);
  if (!item || steps.length === 0) return null;

  return (
    <TodayCard
      icon="star"
      kick={item.caption ?? ''}
      right={strings.niche.widget.stepsDone(count, steps.length)}
      actions={[
        !done[0] && !!item.stepsKey && { title: strings.nicheB.today.startRoutine, onPress: () => toggle(0) },
      ]}
    >
      <Ticks steps={steps.map((title, at) => ({ title, done: !!done[at], toggle: () => toggle(at) }))} />
    </TodayCard>
  );
}

const Ticks = ({ steps }: { steps: { title: string; done: boolean; toggle: () => void }[] }) => (
  <StepLine
    flushEnd
    look="brief"
    steps={steps.map(({ title, done, toggle }) => ({
      title,
      state: done ? 'done' : 'next',
      checked: done,
      onPress: toggle,
    }))}
  />
);
