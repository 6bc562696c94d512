/*
 * Draws a run at its two ends: the page while it still lies ahead, and the page once it is
 * through. Both take the same RunProps and share the top bar, the way to ask the coach and the
 * button from useStop, which asks for confirmation before anything is sent. The finished page also
 * reads the community's programs and the run's check-ins, and derives from them what to offer next
 * and which replies to show.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { dayMonth, INDIA } from '@/core/format/dates/dayWords';
import { useStrings } from '@/core/locale/useStrings';
import { ChangeAnswers } from '@/features/intake/ChangeAnswers';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { KitIcon } from '@/kit/icons/KitIcon';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Grad } from '@/kit/pictures/Grad';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useAskCreator } from '@/shell/communities/useAskCreator';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';

import { CoachReply } from '../checkins/MemberCheckin';
import { isRunning, isShown } from '../manage/listRules';
import { useProgramList, useRunCheckins } from '../usePrograms';
import { Top, useStop, WholeProgram } from './runParts';
import type { RunProps } from './ViewProps';

/** A run that begins later. */
export function FutureStart(props: RunProps) {
  const { communityId, program, progress, context } = props;
  const words = useStrings().programs.page;
  const ask = useAskCreator(communityId, context.coachFull);
  // The member has to confirm before the run is stopped, although it has not begun yet.
  const { button } = useStop(props);
  // Week 0 lies before a block that starts in week 1, so WholeProgram shows such a block as still
  // to come.
  return (
    <ProgramActionScreen top={<Top {...props} />}>
      <EmptyState
        kitIcon="cal"
        title={words.begins(dayMonth(progress.startedOn, INDIA))}
        body={words.beginsBody}
        action={ask.label}
        onAction={ask.onPress}
        actionVariant="secondary"
      />
      <WholeProgram program={program} week={0} />
      <ChangeAnswers communityId={communityId} owners={[{ ownerType: 'program', ownerId: program.id }]} />
      {button('stop')}
    </ProgramActionScreen>
  );
}

/** A run that is through. */
export function Finished(props: RunProps) {
  const { communityId, program, progress, context } = props;
  const { c } = useTheme();
  const router = useRouter();
  const strings = useStrings().programs;
  const words = strings.page;
  // The label may be missing, and the button near the end is then left out.
  const ask = useAskCreator(communityId, context.coachFull);
  // Gives the restart button here. After the confirmation the restart still passes the intake
  // gate, which is given this program if the run is completed or its current day lies past the
  // last one.
  const { button } = useStop(props);
  // Programs to go on with: shown, not running and not this one, the shortest first, so 84, 28 and
  // 56 days come out as 28, 56, 84. Until the list has loaded it counts as empty and its section
  // is left out.
  const others = (useProgramList(communityId).data ?? [])
    .filter((other) => other.id !== program.id && isShown(other) && !isRunning(other))
    .toSorted((a, b) => a.days - b.days);
  const checkins = useRunCheckins(communityId, program.id, progress);
  // Replies stand in the order of their weeks, so that of week 2 comes above that of week 4.
  const replied = checkins.filter(({ state }) => state === 'replied').toSorted((a, b) => a.week - b.week);
  // Whatever is not replied counts as waiting, regardless of its exact state: with 3 of 5 replied,
  // 2 wait. At zero the note is left out.
  const waiting = checkins.length - replied.length;
  // Builds a press handler and does not navigate itself. This is why go('rate') can be called
  // while rendering; the route changes when the row is pressed.
  const go = (page: string) => () =>
    router.push(toHref(`/community/${communityId}/programs/${program.id}/${page}`));
  // The check-in row stays as long as the next one is not submitted, so the last check-in can
  // still be handed in after the run is through.
  return (
    <ProgramActionScreen top={<Top {...props} />}>
      <View style={styles.band}>
        <Grad colors={c.gradient} radius={22} />
        <KitIcon name="trophy" size={40} color="#FFFFFF" />
        <Text role="heading" style={[typeStyle('title'), styles.white]}>
          {words.finished}
        </Text>
        <Text style={[typeStyle('body'), styles.white]}>
          {words.finishedBody(progress.daysDone, program.days)}
        </Text>
      </View>
      <Card kind="list" divided>
        {progress.nextCheckin && !progress.nextCheckin.submitted ? (
          <Row chevron title={words.checkin} meta={words.checkinLast} onPress={go('checkin')} />
        ) : null}
        <Row chevron title={words.progress} onPress={go('progress')} />
        {program.canRate ? <Row chevron title={words.rate} onPress={go('rate')} /> : null}
      </Card>
      {waiting > 0 ? <Note kitIcon="clock" tone="meta" text={words.waiting(waiting)} /> : null}
      {replied.length > 0 ? <SectionLabel text={words.replies(context.coachName)} /> : null}
      {replied.map((checkin) => (
        <CoachReply key={checkin.id} checkin={checkin} context={context} />
      ))}
      {others.length > 0 ? <SectionLabel text={strings.list.others} /> : null}
      {others.length > 0 ? (
        <Card kind="list" divided>
          {others.map(({ id, title, days }) => (
            <Row
              key={id}
              chevron
              title={title}
              meta={strings.days(days)}
              onPress={() => router.push(toHref(`/community/${communityId}/programs/${id}`))}
            />
          ))}
        </Card>
      ) : null}
      <ChangeAnswers
        closed
        communityId={communityId}
        owners={[{ ownerType: 'program', ownerId: program.id }]}
      />
      {ask.label ? <Button variant="secondary" title={ask.label} onPress={ask.onPress} /> : null}
      {button('restart')}
    </ProgramActionScreen>
  );
}

/**
 * The band's radius matches the one given to Grad, so their corners coincide. White is fixed here,
 * whatever the theme, because the text lies on the gradient.
 */
const styles = StyleSheet.create({
  band: { alignItems: 'center', gap: 8, padding: 26, borderRadius: 22, overflow: 'hidden' },
  white: { color: '#FFFFFF', textAlign: 'center' },
});
