/*
 * Shows the team one batch with its figures, people, classes and settings, and sends anybody who
 * may not manage it to the batch's ordinary page. Coming and past classes are read apart and
 * joined into one list in order of time, shortened until all are asked for. The same reads decide
 * which notes appear and whether more weeks can be added. Apart from adding weeks and changing
 * languages, the actions written out here mostly lead to other pages.
 */
import { Redirect, useRouter } from 'expo-router';
import { useState } from 'react';

import type { BatchDetail, BatchSession } from '@/contract/batches';
import { useErrorText } from '@/core/api/useErrorText';
import { platformTime } from '@/core/clock/platformTime';
import { useCommunity } from '@/core/communities/useCommunity';
import { useTimely } from '@/core/clock/useTimely';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { useShareItem } from '@/features/share/useShareItem';
import { ManagePage } from '@/features/studio/ManagePage';
import { WhatsOnSwitch } from '@/features/studio/WhatsOnSwitch';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { StatTiles } from '@/kit/cards/StatTiles';
import { FormCard } from '@/kit/fields/FormCard';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { PageLoad } from '@/kit/states/PageLoad';
import { toHref } from '@/shell/toHref';

import { classTime, wordOf } from '../batchLabels';
import { useBatch, useBatchSessions, useRoster } from '../batchReads';
import { useInvalidateBatches } from '../batchWrites';
import { batchHref } from '../list/BatchRows';
import { LanguagesRow } from '../list/languages';
import type { BatchIds } from '../page/batchCalls';
import { UpcomingFee } from '../page/pieces';
import { hasRoomFor } from '../weeks';
import { DraftNote, LinkMissingNote } from './batchNotes';
import { isOpenFee } from './feeRows';
import { changeBatch } from './manageCalls';
import { PeopleAndFees } from './PeopleAndFees';
import { isOneDay } from './batchForm';
import { useAddWeeks } from './useAddWeeks';

/** Classes that were held: the last ones, until all are asked for. */
const RECENT = 3;
/** A school year of daily classes: a phone would stand still over all of them at once. */
const NEXT = 100;

/**
 * One shared array, so that ahead keeps its identity between renders while nothing has loaded; a
 * literal [] would be a new value each time.
 */
const NONE: never[] = [];

/** Where a creator runs one batch. */
export function ManageBatch(ids: BatchIds) {
  const query = useBatch(ids.communityId, ids.batchId);
  const words = useStrings().batches;
  // Somebody of the team may be limited to other classes.
  if (query.data?.canManage === false) return <Redirect href={batchHref(ids.communityId, ids.batchId)} />;
  if (query.data) return <Page ids={ids} batch={query.data} />;
  return (
    <ManagePage communityId={ids.communityId} title={words.run.title}>
      <PageLoad query={query} communityId={ids.communityId} />
    </ManagePage>
  );
}

/**
 * Mounted just when the batch is known, so its hooks can use the batch without checking for it.
 */
function Page({ ids, batch }: { ids: BatchIds; batch: BatchDetail }) {
  const router = useRouter();
  const { batches: words, formsLayout, p17Selling } = useStrings();
  const explain = useErrorText();
  const niche = useCommunity(ids.communityId).data?.niche;
  const invalidate = useInvalidateBatches(ids.communityId);
  const share = useShareItem(ids.communityId);
  const roster = useRoster(ids.communityId, ids.batchId).data;
  const members = roster?.members ?? [];
  // Read in full even though fewer are drawn, because the last coming class is needed for adding
  // weeks.
  const coming = useBatchSessions(ids.communityId, ids.batchId, 'upcoming', 1000);
  const ahead = coming.data ?? NONE;
  const [showsAll, setShowsAll] = useState(false);
  const recent = useBatchSessions(ids.communityId, ids.batchId, 'past', RECENT).data ?? [];
  // Asked for once showsAll is set. Until the long list has come, the recent classes stay on
  // screen in its place.
  const all = useBatchSessions(ids.communityId, ids.batchId, 'past', 1000, showsAll).data;
  // Other pages read all of them, too: what is left of that is no news here.
  const past = (showsAll && all) || recent;
  // Gives back a handler and does not navigate by itself, so it can be passed straight to onPress.
  // An empty page leads to the batch's own page.
  const go = (page: string) => () => router.push(batchHref(ids.communityId, ids.batchId, page));
  // Members who left do not count, nor do those without a rate yet. A rate of 0 does count, since
  // ?? drops just null and undefined: 80, null and 0 give [80, 0] and an average of 40%.
  const rates = members.flatMap(({ status, ratePercent }) => (status === 'left' ? [] : (ratePercent ?? [])));
  // Unlike the rates, this takes in members who left, as their fees can still be open. It counts
  // fees, not people: one member with two open fees adds 2.
  const owed = members.flatMap(({ fees }) => fees.filter(isOpenFee)).length;

  const hasMembers = batch.seatsTaken > 0;
  // A draft that already has members is treated as running, so the missing link is pointed out
  // there too.
  const isRunning = batch.status !== 'draft' || hasMembers;
  // Room is measured from the last class known: the last coming one, or the latest past one when
  // none is to come. Past classes arrive newest first, so that is recent[0].
  const hasRoom = useTimely((now) => hasRoomFor(batch, coming.data?.at(-1) ?? recent[0], now));
  const goesOn = isRunning && hasRoom;
  const addWeeks = useAddWeeks(ids, batch, ahead);
  // While the change is under way the row shows the codes just chosen. The batch is read again
  // after success and failure alike, so a refused choice falls back to what is stored.
  const languages = useMutation({
    mutationFn: (codes: string[]) => changeBatch(ids, { languages: codes }),
    onError: (error) => showAlert(p17Selling.languages.label, explain(error), [{ text: words.ok }]),
    onSettled: () => void invalidate(),
  });
  const edit = () => router.push(toHref(`/community/${ids.communityId}/batches/new?batchId=${ids.batchId}`));
  // Past classes are turned round to run oldest first and lead into the coming ones. With 3 recent
  // and 140 ahead, 103 rows are drawn at first. toReversed copies, which matters because reverse
  // would reorder the cached array in place.
  const classes = [...past.toReversed(), ...(showsAll ? ahead : ahead.slice(0, NEXT))];
  // The next class is one that members can come to, so drafts are passed over. For last below, a
  // draft does count: it is enough to offer further weeks after it.
  const next = coming.data?.find(({ cancelledAt, draft }) => !cancelledAt && !draft);
  const last = coming.data?.findLast(({ cancelledAt }) => !cancelledAt);
  // A place is as good as a link here: a class held in a room is not reported as lacking a way in.
  const lacksLink = next?.delivery === 'link' && !next.meetingUrl && !next.location;
  // The open fees show a dash until the roster is there, so that 0 is not claimed too early, and
  // the tile is left out for a free batch. The button for all classes appears when the past read
  // came back full, with 3 classes, or when more than 100 are ahead. Weeks can be added if a class
  // that is not cancelled is to come, or if the batch is running and has room; a batch of one day
  // gets a button for a single class instead.
  return (
    <ManagePage
      communityId={ids.communityId}
      title={batch.name}
      right={
        share && batch.status !== 'draft' ? (
          <TopButton
            kitIcon="shareArrow"
            label={words.run.share}
            onPress={() => void share({ slug: 'batch', id: batch.id, title: batch.name })}
          />
        ) : null
      }
    >
      <Stack>
        {batch.status === 'draft' ? <DraftNote hasMembers={hasMembers} onFinish={edit} /> : null}
        {lacksLink && isRunning ? (
          // That of the batch holds for all its classes.
          <LinkMissingNote onAdd={batch.meetingUrl ? go(`/sessions/${next.id}`) : edit} />
        ) : null}
        <StatTiles
          stats={[
            {
              label: words.run.in,
              value:
                batch.capacity === null ? String(batch.seatsTaken) : `${batch.seatsTaken}/${batch.capacity}`,
            },
            {
              label: words.run.attendanceRate,
              value: rates.length
                ? `${Math.round(rates.reduce((sum, each) => sum + each) / rates.length)}%`
                : '—',
            },
            ...(batch.feePaise > 0 ? [{ label: words.run.open, value: roster ? String(owed) : '–' }] : []),
          ]}
        />
        {batch.upcomingFee ? <UpcomingFee fee={batch.upcomingFee} isFree={batch.feePaise === 0} /> : null}
        <Card kind="list" divided>
          <Row chevron title={words.word[wordOf(batch, niche)].edit} onPress={edit} />
          <Row chevron title={words.run.see} onPress={go('')} />
          <Row chevron title={words.problems} onPress={go('/problems')} />
          <Row
            chevron
            title={words.run.followOn}
            onPress={() =>
              router.push(toHref(`/community/${ids.communityId}/batches/new?previousBatchId=${ids.batchId}`))
            }
          />
        </Card>
        <PeopleAndFees ids={ids} batch={batch} />
        <SectionLabel text={words.run.classes} action={words.run.newClass} onAction={go('/sessions/new')} />
        {classes.length > 0 ? (
          <Card kind="list" divided>
            {classes.map((session) => (
              <SessionLine
                key={session.id}
                session={session}
                hasBegun={Date.parse(session.startsAt) <= platformTime(coming.dataUpdatedAt)}
                onOpen={go(`/sessions/${session.id}`)}
                onMark={go(`/attendance?sessionId=${session.id}`)}
              />
            ))}
          </Card>
        ) : (
          <ListState
            query={coming}
            tight
            empty={<Note kitIcon="cal" tone="meta" text={words.run.classesNone} />}
          />
        )}
        {(recent.length === RECENT || ahead.length > NEXT) && !showsAll ? (
          <Button variant="quiet" title={words.allClasses} onPress={() => setShowsAll(true)} />
        ) : null}
        {(last || goesOn) && !isOneDay(batch) ? (
          <Button
            variant="secondary"
            kitIcon="plus"
            title={formsLayout.addNextWeeks}
            loading={addWeeks.isPending}
            onPress={() => addWeeks.mutate()}
          />
        ) : (
          <Button
            variant="secondary"
            kitIcon="plus"
            title={words.run.newClass}
            onPress={go('/sessions/new')}
          />
        )}
        <FormCard>
          <LanguagesRow
            value={languages.isPending ? languages.variables : batch.languages}
            hint={p17Selling.languages.batchHint}
            onChange={(codes) => languages.mutate(codes)}
          />
        </FormCard>
        {batch.status === 'draft' ? null : (
          <WhatsOnSwitch communityId={ids.communityId} kind="batch" id={ids.batchId} />
        )}
      </Stack>
    </ManagePage>
  );
}

/**
 * hasBegun is worked out by the page against the time its list was read, so the row needs no clock
 * of its own.
 */
interface SessionLineProps {
  session: BatchSession;
  hasBegun: boolean;
  onOpen: () => void;
  onMark: () => void;
}

/** One class; attendance is marked once it has begun. */
function SessionLine({ session, hasBegun, onOpen, onMark }: SessionLineProps) {
  const words = useStrings().batches;
  const lang = useLocale();
  const { startsAt, topic, draft, cancelledAt } = session;
  // The order decides: a cancelled class shows that tag even if it is a draft or has begun, and a
  // draft does not offer attendance even after its start.
  const end = cancelledAt ? (
    <Tag label={words.run.cancelled} />
  ) : draft ? (
    <Tag tone="gold" label={words.run.draft} />
  ) : hasBegun ? (
    <Button variant="mini" title={words.run.attendance} onPress={onMark} />
  ) : null;
  // The chevron gives way when a tag or button takes the right side, but pressing the row opens
  // the class in either case.
  return (
    <Row wrap chevron={!end} title={classTime(startsAt, lang)} meta={topic} right={end} onPress={onOpen} />
  );
}
