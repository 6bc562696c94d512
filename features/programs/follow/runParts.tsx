import type { ProgramDay, ProgramDetail, ProgramRun } from '@/contract/programs';
import { useStrings } from '@/core/locale/useStrings';
import { INDIA, weekdayDay } from '@/core/format/dates/dayWords';
import { confirmAction } from '@/core/overlays/confirmAction';
import { useIntakeGate } from '@/features/intake/useIntakeGate';
import { useShareItem } from '@/features/share/useShareItem';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { RichDetails } from '@/kit/richText/RichDetails';
import { StepLine } from '@/kit/rows/StepLine';
import { EmptyState } from '@/kit/states/EmptyState';
import { SubTop } from '@/kit/top/SubTop';
import { usePaneBack } from '@/shell/usePaneBack';

import { istDate } from '../programDays';
import { isOfRun, useMyCheckins } from '../usePrograms';
import { useProgramRun } from '../useProgramRun';
import { useWeekBlockSteps } from './StartCalendar';
import { firstMondayOffset } from './startDates';
import type { ViewProps } from './ViewProps';

export function Top({ communityId, program, context }: ViewProps) {
  const back = usePaneBack();
  const share = useShareItem(communityId);
  const {
    programs,
    nicheA: { programs: words },
  } = useStrings();
  return (
    <SubTop
      title={program.title}
      subtitle={words.programsIn(context.communityName)}
      onBack={back}
      right={
        share && program.publishedAt ? (
          <TopButton
            kitIcon="shareArrow"
            label={programs.page.share}
            onPress={() => void share({ slug: 'program', id: program.id, title: program.title })}
          />
        ) : null
      }
    />
  );
}

interface EmptyDayProps {
  program: Pick<ProgramDetail, 'kind' | 'days'>;
  day: ProgramDay | undefined;
}

/** Nothing to do: a day of rest, or one that isn't out yet. Nobody rests from eating: meals are still to be written. */
export function EmptyDay({ program, day }: EmptyDayProps) {
  const words = useStrings().programs.page;
  if (day?.toCome) return <EmptyState kitIcon="clock" title={words.notOut} />;
  return program.kind === 'meal' ? (
    <EmptyState kitIcon="utensils" title={words.noMeals} body={words.noMealsBody} />
  ) : (
    <EmptyState
      kitIcon="sun"
      title={words.restDay}
      body={day?.day === program.days ? undefined : words.restDayBody}
    />
  );
}

interface CoachNotesProps extends Omit<ViewProps, 'preview'> {
  run: ProgramRun;
  day: number;
}

/** What the coach has changed for this day, in reply to a check-in of this run. */
export function CoachNotes({ communityId, program, context, run, day }: CoachNotesProps) {
  const { reply } = useStrings().programs.checkin;
  const { data } = useMyCheckins(communityId, program.id, program.checkinWeekday !== null);
  const told = (data?.checkins ?? []).filter(isOfRun(run)).flatMap(({ adjustments = [] }) => adjustments);
  return told
    .filter((each) => each.day === day)
    .map(({ note }) => (
      <Note key={note} kitIcon="edit" tone="gold" title={reply(context.coachName)} text={note} />
    ));
}

interface WholeProgramProps {
  program: ProgramDetail;
  /** In which the run stands; 0 before it begins. */
  week: number;
}

/** What was told of the program before it was begun: what it takes, when to stop, and what each of its parts asks. */
export function WholeProgram({ program, week }: WholeProgramProps) {
  const words = useStrings().programs.page;
  const steps = useWeekBlockSteps(program, week);
  return (
    <Stack>
      {steps ? <SectionLabel text={words.weeks} /> : null}
      {steps ? (
        <Card>
          <StepLine flushEnd steps={steps} />
        </Card>
      ) : null}
      {program.details ? <RichDetails source={program.details} /> : null}
    </Stack>
  );
}

/** Ends a run, or begins it anew, once asked. */
export function useStop({ communityId, program }: ViewProps) {
  const { programs, common } = useStrings();
  const words = programs.page;
  const run = useProgramRun(communityId, program.id);
  // Whoever has paid for another round is asked as newcomers are.
  const isOver = program.myProgress?.completedAt || (program.myProgress?.currentDay ?? 0) > program.days;
  const gate = useIntakeGate(communityId, isOver ? [{ ownerType: 'program', ownerId: program.id }] : []);
  /** Today's day closes with the old run; what begins on Mondays has no other until then. */
  const restartBody = () => {
    const wait = program.mondayStart ? firstMondayOffset() : 0;
    return wait ? words.restartLater(weekdayDay(istDate(wait), INDIA)) : words.restartBody;
  };
  const end = () => run.mutate({ kind: 'stop' });
  const beginAnew = () => gate.run(() => run.mutate({ kind: 'restart' }));
  const ask = (kind: 'stop' | 'restart') =>
    confirmAction({
      title: kind === 'stop' ? words.stopTitle : words.restartTitle,
      message: kind === 'stop' ? words.stopBody : restartBody(),
      confirmLabel: words[kind],
      cancelLabel: common.cancel,
      onConfirm: kind === 'stop' ? end : beginAnew,
    });
  const button = (kind: 'stop' | 'restart') => (
    <Button
      variant="quiet"
      title={words[kind]}
      loading={run.isPending && run.variables.kind === kind}
      onPress={() => ask(kind)}
    />
  );
  return { ask, button };
}
