/*
 * Draws the blocks a member sees about their own place: attendance, projects by week, one task,
 * and a guardian's consent. The first three work from the props they are given and write nothing;
 * the caller supplies the data and, for projects and tasks, the current time. The consent card is
 * the one that writes: it asks first, then withdraws, then marks the batch and consent queries
 * stale so that the screens reading them catch up.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { BatchDetail, PlaceAttendance } from '@/contract/batches';
import type { Task } from '@/contract/tasks';
import { useErrorText } from '@/core/api/useErrorText';
import { useTimely } from '@/core/clock/useTimely';
import { weekday } from '@/core/format/dates/dayWords';
import { dotted } from '@/core/format/dotted';
import { timeOf } from '@/core/format/shortDate';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { childConsentsQuery } from '@/core/queries/batches';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Icon } from '@/kit/icons/Icon';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { AttendanceSquares } from '../AttendanceSquares';
import { attendedOf } from '../attendedOf';
import { dayLabel, istMonth } from '../batchLabels';
import { useInvalidateBatches } from '../batchWrites';
import { weekDue } from '../weeks';
import { useTeacher } from '../useTeacher';
import { withdrawConsent } from './batchCalls';
import { partingWords, type PlaceProps } from './places';
import { handedIn } from './weekSteps';

/**
 * Six days of 86,400,000 ms. Under that limit a bare weekday cannot be mistaken for today's: from
 * Sunday 11 pm it reaches no further than Saturday.
 */
const SIX_DAYS_MS = 518_400_000;
/**
 * Caps the squares alone; the attended count beside them still covers the whole month.
 */
const SHOWN_MARKS = 10;

interface AttendanceProps {
  places: readonly PlaceAttendance[];
  /** The viewer has more than one place. */
  multi: boolean;
  /** Classes that are still to come. */
  toGo: number;
}

/** This month's classes, a square each. */
export function Attendance({ places, multi, toGo }: AttendanceProps) {
  const { c } = useTheme();
  const words = useStrings().batches;
  const month = useTimely(istMonth);
  const none = <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.attendanceNone}</Text>;
  return (
    <Card compact style={{ gap: 12 }}>
      {places.length === 0 ? none : null}
      {places.map(({ placeId, participantName, sessions, streak }) => {
        // Flipping the list puts the first session last, and slice(-SHOWN_MARKS) below cuts from
        // the other end. With 12 sessions this month, the first 10 of the incoming order are drawn
        // and the last two are dropped. Both sides of the comparison go through istMonth, so a
        // class late at night falls in the same month for every viewer.
        const held = sessions.filter(({ startsAt }) => istMonth(Date.parse(startsAt)) === month).toReversed();
        const { came, counted } = attendedOf(held.map(({ status }) => status));
        // Parts that do not apply become false and are filtered out before joining. A streak of 1
        // is left unsaid.
        const line = [
          counted > 0 && words.attendedOf(came, counted),
          toGo > 0 && words.toGo(toGo),
          streak > 1 && words.streak(streak),
        ];
        return (
          <View key={placeId} style={{ gap: 8 }}>
            <View style={styles.line}>
              <Text numberOfLines={1} style={[typeStyle('body'), styles.grow, { color: c.ink }]}>
                {multi && participantName ? words.childPlace(participantName) : words.attendance}
              </Text>
              <Text numberOfLines={1} style={[typeStyle('metaSm'), { color: c.meta }]}>
                {line.filter(Boolean).join(' · ')}
              </Text>
            </View>
            {held.length > 0 ? (
              <AttendanceSquares marks={held.slice(-SHOWN_MARKS).map(({ status }) => status)} />
            ) : (
              none
            )}
          </View>
        );
      })}
    </Card>
  );
}

interface ProjectLineProps {
  batch: BatchDetail;
  /**
   * Tells what was handed in. The steps themselves come from batch.projects and are matched to
   * these by taskId.
   */
  projects: readonly Task[];
  now: number;
  teacher: string;
}

/** The projects, week by week. */
export function ProjectLine({ batch, projects, now, teacher }: ProjectLineProps) {
  const words = useStrings().batches;
  const lang = useLocale();
  const done = handedIn(projects);
  // Takes the first match in list order, so batch.projects has to be sorted by due date. It is -1
  // once the last due date has passed.
  const next = batch.projects.findIndex(({ dueAt }) => Date.parse(dueAt) >= now);
  // Time moves the line on as well as work. With the second of three projects next, the first
  // reads as done even if nothing was handed in, the second is "now" and the third "next". A
  // project handed in early is done at once. keepNumber below tells the two kinds of done apart,
  // as it stays true where no work came in.
  const stateOf = (taskId: string, at: number) => {
    if (done.has(taskId) || next < 0 || at < next) return 'done';
    return at === next ? 'now' : 'next';
  };
  return (
    <View>
      <SectionLabel text={words.projectsTitle} />
      {batch.projects.length > 0 ? (
        <Card compact>
          <StepLine
            flushEnd
            steps={batch.projects.map(({ taskId, title, dueAt }, at) => ({
              title: `${words.weekShort(weekDue(batch.startsOn, dueAt))} · ${title}`,
              meta: words.projectDue(dayLabel(dueAt, lang)),
              state: stateOf(taskId, at),
              keepNumber: !done.has(taskId),
            }))}
          />
        </Card>
      ) : (
        <Note icon="list" tone="meta" text={words.projectsSoon(teacher)} />
      )}
    </View>
  );
}

/** "today, 7 pm", "Sun" or "9 Mar": "Sun" on that Sunday would read as all day long. */
function dueWord(dueAt: string, now: number, today: string, locale: string) {
  const ahead = Date.parse(dueAt) - now;
  // This test comes first, so a task whose time has passed gets its date even if it was due
  // earlier today; the "today" wording is for what can still be met.
  if (ahead < 0 || ahead >= SIX_DAYS_MS) return dayLabel(dueAt, locale);
  // Both labels are made without a locale, so they match whenever the day is the same. Dropping
  // ":00" turns "7:00 pm" into "7 pm" and leaves "7:30 pm" alone.
  if (dayLabel(dueAt) === dayLabel(now)) return `${today}, ${timeOf(dueAt).replace(':00', '')}`;
  return weekday(dueAt, { locale });
}

/** One task to hand in, or what became of it. */
export function TaskCard({ communityId, task, now }: { communityId: string; task: Task; now: number }) {
  const { c } = useTheme();
  const router = useRouter();
  const strings = useStrings();
  const words = strings.batches;
  const lang = useLocale();
  const teacher = useTeacher();
  const { dueAt, accepts, mine } = task;
  const due = dueAt && dueWord(dueAt, now, strings.nicheB.task.todayWord, lang);
  const recorded = accepts.includes('video') || accepts.includes('audio');
  const status = mine?.status;
  // No status means nothing was sent yet, so the title is shown. Any status other than resubmit
  // and returned counts as sent.
  const line = !status
    ? task.title
    : status === 'resubmit'
      ? words.taskResend(teacher)
      : status === 'returned'
        ? words.taskFeedback
        : words.taskSent;
  // A resubmit is treated like a task not yet begun: it falls through to record or submit. A task
  // that takes audio and has to be sent again therefore offers to record.
  const action =
    status === 'returned'
      ? words.seeFeedback
      : status && status !== 'resubmit'
        ? words.openTask
        : recorded
          ? words.record
          : words.submitTask;
  return (
    <Card compact style={styles.card}>
      <Icon name={recorded ? 'video' : 'file-text'} size={20} color={c.primary} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
          {due ? words.task(due) : words.taskNoDue}
        </Text>
        <Text numberOfLines={2} style={[typeStyle('meta'), { color: c.meta }]}>
          {line}
        </Text>
      </View>
      <Button
        variant="mini"
        accent
        icon={!status && recorded ? 'video' : undefined}
        title={action}
        onPress={() => router.push(toHref(`/community/${communityId}/tasks/${task.id}`))}
      />
    </Card>
  );
}

/** What a guardian has agreed to, and the way back. */
export function ConsentCard({ communityId, batch, place }: PlaceProps) {
  const { c } = useTheme();
  const { batches: words, common } = useStrings();
  const lang = useLocale();
  const explain = useErrorText();
  const client = useQueryClient();
  const invalidate = useInvalidateBatches(communityId);
  const withdraw = useMutation({
    mutationFn: () => withdrawConsent({ communityId, batchId: batch.id }, place.placeId),
    onError: (error) => showAlert(words.withdrawConsent, explain(error), [{ text: words.ok }]),
    // Runs after a failure too, so the screen returns to what the server holds even when the
    // outcome is unclear. Two reads show a consent, the batch itself and the guardian's list of
    // consents, and both have to be refreshed.
    onSettled() {
      void invalidate();
      void client.invalidateQueries(childConsentsQuery());
    },
  });
  const { consent, participantName } = place;
  // Has to stay below the hooks above, which must run in the same order on every render, with or
  // without a consent.
  if (!consent) return null;
  const hasLeft = place.status === 'left';
  // What is left of a place that is gone is the consent alone.
  const title =
    participantName && !hasLeft
      ? words.childPlace(participantName)
      : dotted(words.consentTitle, participantName);
  // A place that was left has a warning only if there is work, and otherwise gives false. A place
  // still held has words in both cases, a stronger set when there is work.
  const ends = hasLeft
    ? place.hasWork && words.withdrawLeft
    : place.hasWork
      ? words.withdrawWithWork
      : words.withdrawConfirm;
  // Nothing is withdrawn until the dialog is confirmed. Empty parting words become null, so the
  // dialog gets no message instead of a blank one.
  const ask = () =>
    confirmAction({
      title: words.withdrawTitle(participantName ?? ''),
      message: partingWords(ends, { batch, place }, words) || null,
      confirmLabel: words.withdrawConsent,
      cancelLabel: common.cancel,
      onConfirm: () => withdraw.mutate(),
    });
  return (
    <Card compact style={styles.card}>
      <Icon name="shield" size={20} color={c.primary} />
      <View style={styles.words}>
        <Text style={[typeStyle('row'), { color: c.ink }]}>{title}</Text>
        <Text style={[typeStyle('meta'), { color: c.meta }]}>
          {words.consentGiven(consent.guardianName, dayLabel(consent.consentedAt, lang))}
        </Text>
      </View>
      <Button variant="mini" title={words.withdrawConsent} loading={withdraw.isPending} onPress={ask} />
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1, minWidth: 0 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
