/*
 * Lets a member go through a program day by day, and sends them to the program's page unless a run
 * is under way. PlanDay loads the program and judges its myProgress; Day is mounted only when that
 * passes, so it can count on a run. In Day the selected number picks the heading, the tip, the
 * coach's notes and the items. Day also holds which item is open and hands the value and its
 * setter to DayItems.
 */
import { Redirect, useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import { indiaDate } from '@/contract/agreed/indiaDates';
import type { ProgramDetail, ProgramRun } from '@/contract/programs';
import { useTimely } from '@/core/clock/useTimely';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { SubTop } from '@/kit/top/SubTop';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { ProgramLoader } from '../frame/ProgramLoader';
import type { ProgramContext } from '../frame/useProgramContext';
import { DayStrip } from '../progress/DayStrip';
import { DayItems } from './DayItems';
import { CoachNotes, EmptyDay } from './runParts';
import { useSelectedDay } from './useSelectedDay';

interface PlanDayProps {
  communityId: string;
  programId: string;
}

/** A day of a diet plan or a routine. Whoever does not follow it yet goes to its page. */
export function PlanDay({ communityId, programId }: PlanDayProps) {
  const today = useTimely(indiaDate);
  return (
    <ProgramLoader key={programId} communityId={communityId} programId={programId}>
      {(program, context) => {
        // Without a run the chain below stops here and the redirect follows. Because both results
        // are constants, TypeScript carries the check over and knows in the first branch that run
        // exists.
        const run = program.myProgress;
        // A run starting today passes, one starting tomorrow does not. The two dates are compared
        // as they stand, so they must share one format.
        const runs = run && !run.stoppedAt && !run.completedAt && !program.locked && run.startedOn <= today;
        return runs ? (
          <Day communityId={communityId} program={program} context={context} run={run} />
        ) : (
          <Redirect href={toHref(`/community/${communityId}/programs/${programId}`)} />
        );
      }}
    </ProgramLoader>
  );
}

interface DayProps {
  communityId: string;
  program: ProgramDetail;
  context: ProgramContext;
  /**
   * Already checked by PlanDay: begun, neither stopped nor completed.
   */
  run: ProgramRun;
}

function Day({ communityId, program, context, run }: DayProps) {
  const router = useRouter();
  const back = usePaneBack();
  const {
    programs,
    nicheA: { programs: words },
  } = useStrings();
  // Both today and selected are day numbers within the program, not dates.
  const { today, selected, select } = useSelectedDay(run, program);
  const [open, setOpen] = useState<number | null>(null);
  // Days count from 1 and the list from 0, so day 3 is read at index 2; this relies on dayList
  // being in day order without gaps. Outside the list day is undefined, and the title, the tip and
  // the items each have a fallback.
  const day = program.dayList[selected - 1];
  const items = day?.items ?? [];
  // Today counts as come: if today is 5, day 5 has come and day 6 has not. The clock note is for a
  // day ahead whose content is out; one marked toCome is left to EmptyDay, which says so when
  // there are no items.
  const hasCome = selected <= today;
  return (
    <ProgramActionScreen
      top={<SubTop title={program.title} subtitle={words.programsIn(context.communityName)} onBack={back} />}
    >
      <View>
        <DayStrip
          current={today}
          selected={selected}
          onSelect={select}
          strip={program.dayList.map((each) => ({
            day: each.day,
            total: each.itemCount,
            done: each.items.filter(({ done }) => done).length,
          }))}
        />
      </View>
      <SectionLabel
        text={programs.dayTitle(selected, day?.title ?? null)}
        meta={programs.page.dayOf(selected, program.days)}
      />
      {day?.tip ? <Note kitIcon="info" text={day.tip} /> : null}
      <CoachNotes communityId={communityId} program={program} context={context} run={run} day={selected} />
      {hasCome || day?.toCome ? null : <Note kitIcon="clock" tone="meta" text={programs.page.toCome} />}
      {items.length === 0 ? <EmptyDay program={program} day={day} /> : null}
      <DayItems
        communityId={communityId}
        program={program}
        context={context}
        day={selected}
        hasCome={hasCome}
        open={open}
        onOpen={setOpen}
      />
      <Card kind="list">
        <Row
          chevron
          title={programs.page.whole}
          meta={programs.page.wholeMeta}
          onPress={() => router.push(toHref(`/community/${communityId}/programs/${program.id}`))}
        />
      </Card>
    </ProgramActionScreen>
  );
}
