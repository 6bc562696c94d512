/*
 * Puts together what a batch page shows to its members. MemberPart reads attendance, tasks and
 * fees, narrows them to this batch and to what matters now, and hands the results to the fee rows,
 * the task card, the attendance card, the class list and the project block. MorePages leads on to
 * the separate pages, with figures in tiles on a phone and plain rows on wider screens. Both
 * filter the fees of the whole community by batch id, and amounts stay in paise until they are put
 * into words.
 */
import { useRouter } from 'expo-router';

import type { BatchDetail, BatchFee, BatchSession } from '@/contract/batches';
import { lazyPart } from '@/core/boot/lazyPart';
import { useTimely } from '@/core/clock/useTimely';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { useWideKind } from '@/kit/layout/windowKind';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { useNow } from '@/kit/useNow';
import { toHref } from '@/shell/toHref';

import { attendedOf } from '../attendedOf';
import { istMonth } from '../batchLabels';
import { useBatchTasks, useMyAttendance, useMyFees } from '../batchReads';
import { feePart } from '../feePart';
import { FeeRow, ResolvedFeeRow } from '../FeeRow';
import { practiceTask } from '../nextTasks';
import { useTeacher } from '../useTeacher';
import { Attendance, ProjectLine, TaskCard } from './MemberBlocks';
import { isClear, isInPlace, isPausedBy } from './places';
import { Classes } from './Classes';
import { ClosesToMe } from './ClosesToMe';
import { TapTiles } from './TapTiles';
import { WeekProjects } from './Weeks';

/**
 * The dynamic import keeps the task rows out of this module's own imports; they are loaded as a
 * separate part.
 */
const BatchTasks = lazyPart(async () => (await import('@/features/tasks/list/TaskRows')).BatchTasks);

/**
 * Used in both directions: how far ahead a due fee is shown, and how long a settled one lingers.
 */
const WEEK_MS = 7 * 86_400_000;

/**
 * A failed payment is still owed, so it counts as open along with one that is due.
 */
const isOpen = ({ status }: BatchFee) => status === 'due' || status === 'failed';

/** A part that falls due in a month can wait on the page of fees. */
const isToPay = (fee: BatchFee, now: number) =>
  fee.status === 'failed' || (isOpen(fee) && (fee.firstPayment || Date.parse(fee.dueAt) < now + WEEK_MS));

/**
 * Paid fees are not included, only those that ended without the member's money being kept. One
 * waived three days ago is shown, one waived eight days ago is not. The null check has to come
 * before Date.parse.
 */
const isNewlySettled = ({ status, resolvedAt }: BatchFee, now: number) =>
  (status === 'waived' || status === 'refunded') &&
  resolvedAt !== null &&
  Date.parse(resolvedAt) > now - WEEK_MS;

interface MemberPartProps {
  communityId: string;
  batch: BatchDetail;
  /** Classes that were held, newest first. */
  past: readonly BatchSession[];
  /** Those that are still to come, earliest first. */
  coming: readonly BatchSession[];
}

/** What a batch means for who is in it: fees, work to hand in, attendance, projects. */
export function MemberPart({ communityId, batch, past, coming }: MemberPartProps) {
  const now = useNow();
  const teacher = useTeacher();
  const isPhone = useWideKind() === 'phone';
  const isIn = isInPlace(batch);
  const attendance = useMyAttendance(communityId, batch.id, isIn);
  const tasks = useBatchTasks(communityId, batch.id, true, batch.groupId).data ?? [];
  const allFees = useMyFees(communityId, isIn);
  // The read covers the whole community, so other batches are dropped here. The unfiltered query
  // is kept for telling a failed load from having no fees.
  const fees = (allFees.data ?? []).filter(({ batchId }) => batchId === batch.id);
  // A due fee six days off is shown and one ten days off waits, unless it is the first payment.
  // Overdue fees pass as well, since their date lies before the limit.
  const toPay = fees.filter((fee) => isToPay(fee, now));
  const settled = fees.filter((fee) => isNewlySettled(fee, now));
  // Someone without a place gets no task card, though the task list further down can still appear.
  // When there is a card, that list needs more than one task to be drawn and is told which id the
  // card has taken.
  const task = isIn ? practiceTask(tasks, now) : null;
  const hasProjects = batch.projects.length > 0;
  const planned = coming.filter(({ cancelledAt }) => !cancelledAt);
  // A class that has begun is no longer to go, even while it is still listed in coming.
  const ahead = planned.map(({ startsAt }) => Date.parse(startsAt)).filter((start) => start > now);
  // With classes left on the 28th and 30th and one on the 2nd of next month, this is 2. It fits
  // the attendance card, which covers the current month.
  const thisMonth = ahead.filter((start) => istMonth(start) === istMonth(now)).length;
  // Cancelled classes count neither as held nor as planned. Five held and seven planned give
  // WeekProjects a total of 12.
  const held = past.filter(({ cancelledAt }) => !cancelledAt).length;
  return (
    <Stack>
      {isIn && !allFees.data && allFees.error ? <ListState tight query={allFees} /> : null}
      {toPay.length > 0 && batch.closesToMe ? <ClosesToMe at={batch.closesToMe} /> : null}
      {toPay.length + settled.length > 0 ? (
        <Card compact style={{ gap: 16 }}>
          {toPay.map((fee) => (
            <FeeRow
              key={fee.id}
              communityId={communityId}
              fee={fee}
              oneTime={batch.feeMode === 'one_time'}
              part={feePart(batch, fee, fees)}
              paused={isPausedBy(batch, fee, now)}
            />
          ))}
          {settled.map((fee) => (
            <ResolvedFeeRow
              key={fee.id}
              fee={fee}
              oneTime={batch.feeMode === 'one_time'}
              part={feePart(batch, fee, fees)}
            />
          ))}
        </Card>
      ) : null}
      {task ? <TaskCard communityId={communityId} task={task} now={now} /> : null}
      {isIn && attendance.data ? (
        <Attendance places={attendance.data} multi={attendance.data.length > 1} toGo={thisMonth} />
      ) : isIn ? (
        <ListState tight query={attendance} />
      ) : null}
      {tasks.length > (task ? 1 : 0) ? (
        <BatchTasks
          communityId={communityId}
          batchId={batch.id}
          groupId={batch.groupId}
          ownCardId={task?.id}
        />
      ) : null}
      <Classes communityId={communityId} batchId={batch.id} past={past} coming={coming} />
      {isIn && isPhone && hasProjects ? (
        <WeekProjects batch={batch} tasks={tasks} now={now} held={held} planned={held + planned.length} />
      ) : hasProjects || (batch.feeMode === 'one_time' && !batch.forMinors) ? (
        <ProjectLine batch={batch} projects={tasks} now={now} teacher={teacher} />
      ) : null}
    </Stack>
  );
}

interface MorePagesProps {
  communityId: string;
  batch: BatchDetail;
  hasReplay: boolean;
  /** Not once it has ended. */
  onAddChild?: () => void;
}

/** The other pages of a batch for its members; on phones the figures themselves lead there. */
export function MorePages({ communityId, batch, hasReplay, onAddChild }: MorePagesProps) {
  const router = useRouter();
  const { batches: words, nicheB } = useStrings();
  const isPhone = useWideKind() === 'phone';
  const attendance = useMyAttendance(communityId, batch.id, true).data;
  const mayOpenProblems = useTimely((now) => isClear(batch, now));
  // Stays undefined until the fees have loaded, with no fallback to an empty list. An empty list
  // would add up to 0 and read as paid.
  const fees = useMyFees(communityId).data?.filter(({ batchId }) => batchId === batch.id);
  // Returns the handler instead of navigating, so go(page) can be called while rendering.
  const go = (page: string) => () =>
    router.push(toHref(`/community/${communityId}/batches/${batch.id}/${page}`));

  // Pools the sessions of all the viewer's places, so a guardian with two children sees one figure
  // for both.
  const attended =
    attendance && attendedOf(attendance.flatMap(({ sessions }) => sessions.map(({ status }) => status)));
  // Adds up due and failed fees in paise: 50000 and 25000 give 75000. Undefined means not known
  // yet and shows a dash, while a real 0 shows as paid.
  const owed = fees?.filter(isOpen).reduce((sum, { amountPaise }) => sum + amountPaise, 0);
  const feeWord = owed === undefined ? '–' : owed > 0 ? rupees(owed) : nicheB.batch.paid;
  // One list serves both layouts: tiles with values on a phone, rows with the label alone
  // elsewhere.
  const tiles = [
    {
      label: words.myAttendance,
      value: attended ? `${attended.came}/${attended.counted}` : '–',
      page: 'my-attendance',
    },
    // What was owed before a class became free still is.
    ...(batch.feePaise > 0 || fees?.length ? [{ label: words.fees, value: feeWord, page: 'my-fees' }] : []),
  ];
  return (
    <Stack>
      <SectionLabel text={words.more} />
      {isPhone ? <TapTiles stats={tiles} onPress={tiles.map(({ page }) => go(page))} /> : null}
      <Card kind="list" divided>
        {isPhone
          ? null
          : tiles.map(({ label, page }) => <Row key={page} chevron title={label} onPress={go(page)} />)}
        {mayOpenProblems ? <Row chevron title={words.problems} onPress={go('problems')} /> : null}
        {hasReplay ? <Row chevron title={words.replays} onPress={go('replays')} /> : null}
        {onAddChild ? <Row chevron title={words.addChild} onPress={onAddChild} /> : null}
      </Card>
    </Stack>
  );
}
