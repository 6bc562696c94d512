/*
 * Gives a coach three views of members' check-ins: a list under day headings, one check-in with a
 * full reply form, and a short review list with a reply field on each card. The check-ins come
 * from query hooks and are drawn by state, 'awaiting' or 'replied'. Both ways of replying go
 * through useReply, which sends the text, has the program queries read again and then lets the
 * caller clean up. Typed words live in component state, are handed to useKeptForm as drafts and
 * stay in sight when somebody else answers first, because isOpen compares them with the stored
 * reply.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { indiaDate } from '@/contract/agreed/indiaDates';
import type { CheckinInboxState, ProgramCheckin } from '@/contract/programs';
import { byText } from '@/core/format/byText';
import { indiaClock } from '@/core/format/indiaClock';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { invalidatePrograms } from '@/core/queries/programReads';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Post } from '@/kit/cards/Post';
import { StatTiles } from '@/kit/cards/StatTiles';
import { Segmented } from '@/kit/choices/Segmented';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { FirstRows } from '@/kit/list/FirstRows';
import { List } from '@/kit/list/List';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { gap, pageX } from '@/kit/theme/sizes';
import { ART_GRADIENTS } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { LoadFailed } from '@/shell/LoadFailed';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { WithTabBar } from '@/shell/tabs/WithTabBar';
import { usePaneBack } from '@/shell/usePaneBack';

import { useProgramContext } from '../frame/useProgramContext';
import { replyToCheckin, takeReplyBack } from '../manage/programCalls';
import { useCheckin, useCheckinInbox, useCheckinsOf } from '../usePrograms';
import { CheckinCard } from './CheckinCard';
import { checkinTiles } from './checkinTiles';
import { CoachReply } from './MemberCheckin';
import { metricChange, metricMeta, metricValue, orderedMetrics } from './metrics';

/**
 * Only a null or undefined memberName gives way to the alias; an empty string would be shown as it
 * is.
 */
const nameOf = ({ memberName, alias }: ProgramCheckin) => memberName ?? alias;

/** A colleague may answer while somebody writes: what they have typed stays in sight. */
const isOpen = ({ state, coachReply }: ProgramCheckin, typed = '') =>
  state === 'awaiting' || (typed.trim() !== '' && typed.trim() !== coachReply);

/**
 * The arguments to byText are swapped to turn the order round. toSorted returns a new array, so
 * lists that belong to a query's data are not reordered in place.
 */
const newestFirst = (checkins: readonly ProgramCheckin[]) =>
  checkins.toSorted((a, b) => byText(b.createdAt, a.createdAt));

/**
 * Shared by the full form and the quick reply. onSent runs after a success only, so a failed send
 * leaves the caller's typed text where it was.
 */
function useReply(communityId: string, onSent?: () => void) {
  const client = useQueryClient();
  const { sent } = useStrings().programs.inbox;
  // Not awaited: the toast and onSent follow at once instead of waiting for the lists to be read
  // again.
  const readAgain = () => void invalidatePrograms(client, communityId);
  return useMutation({
    // The id picks the check-in and is split off here; what remains, the reply and its
    // adjustments, is the body.
    mutationFn: ({ id, ...body }: { id: string } & Parameters<typeof replyToCheckin>[2]) =>
      replyToCheckin(communityId, id, body),
    onSuccess() {
      readAgain();
      showToast(sent, { icon: 'check', tone: 'done' });
      onSent?.();
    },
    onError(error) {
      showToast(error, { tone: 'failed' });
      // It may have arrived all the same, or a colleague was faster.
      readAgain();
    },
  });
}

interface InboxProps {
  communityId: string;
  communityName: string;
}

/**
 * A row is either a day heading or a check-in, told apart by kind. The key is the India date for a
 * day and the check-in's id otherwise; the id also builds the route when a post is opened.
 */
type Line = { kind: 'day'; key: string } | { kind: 'checkin'; key: string; x: ProgramCheckin };

/**
 * The day is the one in India, not the one in the timestamp: 20:00 UTC is 01:30 there, so it
 * belongs to the next day.
 */
const dayOf = ({ createdAt }: ProgramCheckin) => indiaDate(Date.parse(createdAt));

/** The cards tell the hour alone: each day stands above its own. */
const underDays = (checkins: readonly ProgramCheckin[]) =>
  checkins.flatMap((x, at): Line[] => {
    // At index 0 there is no check-in before, so the first one always gets a heading. Check-ins of
    // Tuesday, Tuesday and Monday become Tuesday, x, x, Monday, x. The input must be sorted by
    // time: a day that came up twice would give two rows with the same key.
    const before = checkins[at - 1];
    const line = { kind: 'checkin' as const, key: x.id, x };
    return before && dayOf(before) === dayOf(x) ? [line] : [{ kind: 'day', key: dayOf(x) }, line];
  });

/** What members told their coach, the newest first. */
export function CheckinsInbox({ communityId, communityName }: InboxProps) {
  const router = useRouter();
  const back = usePaneBack();
  const { programs } = useStrings();
  const words = programs.inbox;
  const paddingBottom = useSafeBottom() + 28;
  const [state, setState] = useState<CheckinInboxState>('awaiting');
  // Follows the chosen tab, while the query below asks for 'awaiting' whichever tab is open, so
  // the first tab keeps its count while the replied ones are shown. The count is 0 until that data
  // is there.
  const query = useCheckinInbox(communityId, state);
  const waiting = useCheckinInbox(communityId, 'awaiting').data?.counts.awaiting ?? 0;
  // Missing data becomes an empty list, so the head hands the query to ListState both when nothing
  // has loaded and when there is nothing to show.
  const checkins = newestFirst(query.data?.checkins ?? []);
  return (
    <Screen
      scroll={false}
      padded={false}
      style={styles.list}
      bar={
        <SubTop
          title={programs.inboxTitle}
          subtitle={programs.inboxSub(communityName)}
          onBack={back}
          right={
            <TopButton
              kitIcon="list"
              label={words.short}
              onPress={() => router.push(toHref(`/community/${communityId}/checkins-review`))}
            />
          }
        />
      }
    >
      <List
        rows={underDays(checkins)}
        keyOf={({ key }) => key}
        kindOf={({ kind }) => kind}
        rowStyle={styles.row}
        contentStyle={{ paddingTop: 12, paddingBottom }}
        head={
          <Stack>
            <Segmented
              options={[
                { key: 'awaiting', label: words.awaiting(waiting) },
                { key: 'replied', label: words.replied },
              ]}
              value={state}
              onChange={setState}
            />
            {checkins.length === 0 ? (
              <ListState
                query={query}
                empty={
                  <EmptyState
                    kitIcon="check"
                    title={state === 'awaiting' ? words.none : words.noneReplied}
                    body={words.noneBody}
                  />
                }
              />
            ) : null}
          </Stack>
        }
        draw={(line) =>
          line.kind === 'day' ? (
            <SectionLabel tight parentGap={gap.block} text={shortDate(line.key)} />
          ) : (
            <InboxPost
              x={line.x}
              onOpen={() => router.push(toHref(`/community/${communityId}/programs/checkins/${line.key}`))}
            />
          )
        }
      />
    </Screen>
  );
}

function InboxPost({ x, onOpen }: { x: ProgramCheckin; onOpen: () => void }) {
  const { c } = useTheme();
  const strings = useStrings();
  const {
    programs,
    nicheA: { programs: words },
  } = strings;
  const name = nameOf(x);
  // The first metric in display order stands for the whole check-in. Without metrics, first is
  // undefined, and the two values below fall back to undefined and an empty headline.
  const [first] = orderedMetrics(x.metrics);
  // Compared with the same metric of the previous check-in, looked up by its key; when there was
  // none, the previous value passed on is undefined.
  const change = first && metricChange(first[1], x.previousMetrics?.[first[0]]);
  const headline = first
    ? `${metricMeta(first[0], strings).label} ${metricValue(first[0], first[1], strings)}${change ? ` (${change})` : ''}`
    : '';
  const meta = [indiaClock(x.createdAt), x.programTitle, programs.weekN(x.week)].join(' · ');
  // An empty headline and the false of a check-in without photos are filtered out, so no separator
  // is left hanging. This line is shown only when the note is null or undefined.
  const rest = [headline, x.photos.length > 0 && programs.withPhotos(x.photos.length)]
    .filter(Boolean)
    .join(' · ');
  // Nothing is written here: the post and its reply button both open the check-in, where the form
  // is.
  return (
    <Card kind="bare">
      <Post
        who={
          <Press role="button" onPress={onOpen} style={{ gap: 12 }}>
            <Row
              style={{ paddingHorizontal: 0, paddingVertical: 0 }}
              leading={<PersonPhoto name={name} size={40} />}
              title={name}
              meta={meta}
            />
            <Text style={[typeStyle('body'), { color: c.ink }]}>{x.note ?? rest}</Text>
          </Press>
        }
      >
        <View style={{ flexDirection: 'row' }}>
          <Button variant="mini" icon="message-circle" title={words.reply} onPress={onOpen} />
        </View>
      </Post>
    </Card>
  );
}

interface CheckinReplyProps extends InboxProps {
  checkinId: string;
}

/** One check-in, and the coach's words to it. */
export function CheckinReply({ communityId, communityName, checkinId }: CheckinReplyProps) {
  const back = usePaneBack();
  const { programs } = useStrings();
  const { data, error, refetch } = useCheckin(communityId, checkinId);
  // Data is looked at before the error, so a failed later read does not replace a form somebody is
  // typing in. The key mounts a fresh form for another check-in, and no reply or day notes carry
  // over.
  if (data)
    return <ReplyForm key={data.id} communityId={communityId} communityName={communityName} x={data} />;
  return (
    <Screen
      bar={<SubTop title={programs.inboxTitle} subtitle={programs.inboxSub(communityName)} onBack={back} />}
    >
      {error ? (
        <LoadFailed error={error} onBack={back} onRetry={() => void refetch()} />
      ) : (
        <SkeletonList variant="row" count={4} />
      )}
    </Screen>
  );
}

/**
 * One day note while it is being typed. The day stays text because the field may be empty; it
 * becomes a number only when the adjustments are built.
 */
interface NoteRow {
  /**
   * Tells rows apart for editing and removing, and is not sent. A new row takes the last row's key
   * plus one: with 0, 1 and 2, removing 1 and adding a row gives 3, so no key is used twice.
   */
  key: number;
  day: string;
  note: string;
}

function ReplyForm({ communityId, communityName, x }: InboxProps & { x: ProgramCheckin }) {
  const client = useQueryClient();
  const router = useRouter();
  const paneBack = usePaneBack();
  const { programs } = useStrings();
  const words = programs.inbox;
  const [reply, setReply] = useState('');
  const [rows, setRows] = useState<NoteRow[]>([]);
  // The draft is kept under the check-in's id, so drafts for two check-ins do not mix. The reply
  // and the rows are stored and put back together.
  useKeptForm(`checkin-reply.${x.id}`, { reply, rows }, (kept) => {
    setReply(kept.reply);
    setRows(kept.rows);
  });
  // With a blank reply the notes speak for the form: after a colleague's answer, a single note
  // 'Rest' still keeps it open, but a day number alone does not. Text equal to the stored reply
  // counts as sent, and the form goes away.
  const isWritten = isOpen(x, reply.trim() || rows.map(({ note }) => note).join(''));
  // When the form is hidden there is nothing to lose, so the guard is off.
  const guard = useLeaveGuard([reply, rows], { disabled: !isWritten });
  const context = useProgramContext();
  const replied = useCheckinsOf(communityId, 'replied', x);
  const awaiting = useCheckinsOf(communityId, 'awaiting', x);
  // Both states are joined so that the member's whole past shows, answered or not. The strict
  // comparison of createdAt also leaves out this check-in itself. It compares text, which follows
  // time as long as the timestamps share one ISO format.
  const earlier = newestFirst(
    [...replied, ...awaiting].filter(
      (each) => each.accountId === x.accountId && each.createdAt < x.createdAt,
    ),
  );
  // Opened directly, the screen has no history to return to; then the pane's own way back is used.
  const back = () => (router.canGoBack() ? router.back() : paneBack());
  // The typed text is still in state at this point, so the guard is released before going back;
  // otherwise it would still have unsent words to hold the coach for.
  const send = useReply(communityId, () => {
    guard.release();
    back();
  });
  // It may only need another word: it stands in the field again, unless something else does.
  const takeBack = useMutation({
    mutationFn: () => takeReplyBack(communityId, x.id),
    // The fields are filled before the queries are read again, so the old words are in place when
    // the state turns to 'awaiting'. Until then the restored text matches the stored reply, and
    // isOpen has no reason to show the form early. Text or rows already there are not overwritten.
    async onSuccess() {
      const notes = x.adjustments ?? [];
      setReply((typed) => typed || (x.coachReply ?? ''));
      setRows((all) =>
        all.length ? all : notes.map(({ day, note }, key) => ({ key, day: `${day}`, note })),
      );
      await invalidatePrograms(client, communityId);
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const edit = (key: number, change: Partial<NoteRow>) =>
    setRows((all) => all.map((row) => (row.key === key ? { ...row, ...change } : row)));
  // Number('') is 0, so an empty day and a day of 0 both count as missing. The send button gets a
  // message for this, because the filter below would drop such a note.
  const lacksDay = rows.some(({ day, note }) => note.trim() && !(Number(day) > 0));
  // Only complete rows are sent: day '3' with ' Rest ' becomes day 3 with 'Rest', while day '5'
  // without a note is left out.
  const adjustments = rows
    .filter(({ day, note }) => Number(day) > 0 && note.trim())
    .map(({ day, note }) => ({ day: Number(day), note: note.trim() }));
  // The send button is there only while the check-in awaits a reply. If a colleague answers in the
  // meantime, the typed text stays but can't be sent until that reply is taken back.
  return (
    <ProgramActionScreen
      top={<SubTop title={nameOf(x)} subtitle={programs.inboxSub(communityName)} onBack={back} />}
      bar={
        x.state === 'awaiting' ? (
          <Button
            title={words.send}
            loading={send.isPending}
            disabled={!reply.trim()}
            whyNot={lacksDay && words.dayMissing}
            onPress={() => send.mutate({ id: x.id, reply: reply.trim(), adjustments })}
          />
        ) : null
      }
    >
      <CheckinCard checkin={x} />
      {x.state === 'replied' ? (
        <>
          <CoachReply checkin={x} context={context} />
          <Button
            variant="quiet"
            title={words.takeBack}
            loading={takeBack.isPending}
            onPress={() => takeBack.mutate()}
          />
        </>
      ) : null}
      {isWritten ? (
        <FormCard>
          <FormRow label={words.reply}>
            <RowInput
              multiline
              aria-label={words.reply}
              placeholder={words.replyPh}
              value={reply}
              onChangeText={setReply}
              maxLength={3000}
            />
          </FormRow>
          {rows.map((row) => (
            <View key={row.key} style={styles.pair}>
              <View style={styles.day}>
                <FormRow label={words.day}>
                  <RowInput
                    aria-label={words.day}
                    value={row.day}
                    onChangeText={(day) => edit(row.key, { day: day.replaceAll(/\D/g, '') })}
                    keyboardType="number-pad"
                    maxLength={3}
                  />
                </FormRow>
              </View>
              <View style={styles.note}>
                <FormRow
                  label={words.note}
                  labelAction={
                    <FieldAction
                      icon={null}
                      title={programs.day.remove}
                      onPress={() => setRows((all) => all.filter(({ key }) => key !== row.key))}
                    />
                  }
                >
                  <RowInput
                    aria-label={words.note}
                    value={row.note}
                    onChangeText={(note) => edit(row.key, { note })}
                    maxLength={300}
                  />
                </FormRow>
              </View>
            </View>
          ))}
          <Button
            variant="quiet"
            kitIcon="plus"
            title={words.dayNote}
            onPress={() => setRows((all) => [...all, { key: (all.at(-1)?.key ?? 0) + 1, day: '', note: '' }])}
          />
        </FormCard>
      ) : null}
      {earlier.length > 0 ? <SectionLabel text={words.earlier} /> : null}
      {earlier.map((each) => (
        <CheckinCard key={each.id} checkin={each} />
      ))}
    </ProgramActionScreen>
  );
}

/** The same check-ins in short, with a quick reply. */
export function CheckinReview({ communityId, communityName }: InboxProps) {
  const router = useRouter();
  const words = useStrings().nicheB.checkinReview;
  const paddingBottom = useSafeBottom() + 28;
  const [state, setState] = useState<CheckinInboxState>('awaiting');
  /** By check-in: a look at those with a reply takes no words away. */
  const [texts, setTexts] = useState<Record<string, string>>({});
  // Read on both tabs: the count, the set of waiting ids and the draft key all depend on it.
  const awaiting = useCheckinInbox(communityId, 'awaiting');
  // Empty while the data is loading. That is why wasAnswered first checks for data: otherwise any
  // kept draft would look as if its check-in had been answered.
  const waits = new Set(awaiting.data?.checkins.map(({ id }) => id));
  /** A colleague was faster: what was typed stays below their reply. */
  const wasAnswered =
    awaiting.data !== undefined &&
    Object.entries(texts).some(([id, text]) => text.trim() !== '' && !waits.has(id));
  // A coach of hundreds has thousands with a reply: they are read when somebody looks for them.
  const replies = useCheckinInbox(communityId, 'replied', state === 'replied' || wasAnswered);
  const lists = { awaiting, replied: replies };
  // Without a network no check-in is there to show them with: they wait for the next visit.
  useKeptForm(lists.awaiting.data && `checkin-replies.${communityId}`, texts, setTexts);
  const query = lists[state];
  // Either list's answer carries the counts; the awaiting one comes first and the other fills in
  // when it is missing.
  const counts = (lists.awaiting.data ?? lists.replied.data)?.counts;
  const isWaiting = state === 'awaiting';
  const replied = lists.replied.data?.checkins ?? [];
  // An answered check-in stays among the open ones while its text differs from the reply. With the
  // reply 'Good' and 'Great work' typed, it stays; once the field is emptied, it leaves.
  const open = newestFirst([
    ...(lists.awaiting.data?.checkins ?? []),
    ...replied.filter((x) => isOpen(x, texts[x.id])),
  ]);
  const shown = isWaiting ? open : replied;
  // Only text for a check-in that is in the open list holds the coach back; spaces alone do not
  // count.
  useLeaveGuard(open.some(({ id }) => texts[id]?.trim()));
  const head = (
    <Stack>
      <Segmented
        options={[
          { key: 'awaiting', label: words.toReply(counts?.awaiting ?? 0) },
          { key: 'replied', label: words.replied },
        ]}
        value={state}
        onChange={setState}
      />
      {shown.length > 0 ? null : (
        <ListState
          query={query}
          skeleton={<SkeletonList variant="row" count={3} />}
          empty={
            <EmptyState
              icon="inbox"
              title={isWaiting ? words.none : words.noneReplied}
              body={isWaiting ? words.noneBody : words.noneRepliedBody}
            />
          }
        />
      )}
    </Stack>
  );
  // Used by both layouts below. The setter builds on the latest texts, so typing in one card keeps
  // the words of the others.
  const draw = ({ x, index }: { x: ProgramCheckin; index: number }) => (
    <CheckinPost
      key={x.id}
      index={index}
      communityId={communityId}
      x={x}
      canReply={isWaiting}
      text={texts[x.id] ?? ''}
      onType={(text) => setTexts((all) => ({ ...all, [x.id]: text }))}
    />
  );
  // The position travels with the check-in because it picks the colour of the member's mark.
  const rows = shown.map((x, index) => ({ x, index }));
  const top = (
    <SubTop title={words.title} subtitle={words.crumb(communityName)} onBack={() => goBack(router)} />
  );
  return (
    <WithTabBar active="studio">
      {isWaiting ? (
        <Screen bar={top}>
          <Stack style={{ paddingTop: 12 }}>
            {head}
            <FirstRows first={20} rows={rows}>
              {(first) => <Stack>{first.map(draw)}</Stack>}
            </FirstRows>
          </Stack>
        </Screen>
      ) : (
        // These have no fields for a keyboard, and become ever more.
        <Screen bar={top} scroll={false} padded={false} style={styles.list}>
          <List
            {...{ rows, head, draw }}
            keyOf={({ x }) => x.id}
            rowStyle={styles.row}
            contentStyle={{ paddingTop: 12, paddingBottom }}
          />
        </Screen>
      )}
    </WithTabBar>
  );
}

/**
 * The text belongs to CheckinReview, not to the card, so it survives when a change of tab takes
 * the cards away.
 */
interface CheckinPostProps {
  index: number;
  communityId: string;
  x: ProgramCheckin;
  canReply: boolean;
  text: string;
  onType: (text: string) => void;
}

function CheckinPost({ index, communityId, x, canReply, text, onType }: CheckinPostProps) {
  const strings = useStrings();
  const words = strings.programs.inbox;
  const router = useRouter();
  // Emptying the field after a success also lets the check-in leave the open list once it comes
  // back as replied.
  const send = useReply(communityId, () => onType(''));
  // A colleague's reply appears above the field and turns the send button off, so the typed words
  // can be read but not sent over it. A quick reply has no day notes and takes up to 1000
  // characters, against 3000 in the full form.
  return (
    <Card style={{ gap: 12 }}>
      <Row
        style={{ paddingHorizontal: 0, paddingVertical: 0 }}
        leading={<MemberMark name={nameOf(x)} index={index} />}
        title={nameOf(x)}
        meta={[
          x.programTitle,
          strings.programs.weekN(x.week),
          ...(x.photos.length ? [strings.programs.withPhotos(x.photos.length)] : []),
        ].join(' · ')}
        onPress={() => router.push(toHref(`/community/${communityId}/programs/checkins/${x.id}`))}
      />
      <StatTiles stats={checkinTiles(x, strings)} />
      {x.note ? <Text>{x.note}</Text> : null}
      {canReply && x.coachReply ? (
        <Note kitIcon="check" tone="mint" title={strings.nicheB.checkinReview.replied} text={x.coachReply} />
      ) : null}
      {canReply ? (
        <View style={styles.quick}>
          <View style={styles.note}>
            <RowInput
              aria-label={words.quick}
              placeholder={words.quick}
              value={text}
              onChangeText={onType}
              maxLength={1000}
            />
          </View>
          <Button
            variant="mini"
            miniTone="p"
            title={strings.nicheA.programs.reply}
            disabled={!text.trim() || x.state === 'replied'}
            loading={send.isPending}
            onPress={() => send.mutate({ id: x.id, reply: text.trim(), adjustments: [] })}
          />
        </View>
      ) : null}
    </Card>
  );
}

const MARKS = ['green', 'pink', 'blue', 'violet', 'orange', 'teal', 'gold', 'red'] as const;

/**
 * The colour follows the place in the list, not the person: index 9 of eight colours gives 1,
 * pink. Spreading the name splits it by code point, so a first character made of two units is not
 * cut in half. An empty name shows no letter. Screen readers get the full name instead of the
 * letter.
 */
function MemberMark({ name, index }: { name: string; index: number }) {
  return (
    <View accessible accessibilityLabel={name} style={styles.mark}>
      <Grad colors={ART_GRADIENTS[MARKS[index % MARKS.length] ?? 'green']} radius={20} />
      <Text style={[typeStyle('chip'), styles.letter]}>{[...name.trim()][0]?.toUpperCase()}</Text>
    </View>
  );
}

/**
 * list drops the screen's bottom padding because the list content adds its own with the safe area.
 * note is shared by the day notes and the quick reply: it takes the width left over, and minWidth
 * 0 lets it shrink.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: 0 },
  row: { paddingHorizontal: pageX, paddingBottom: gap.block },
  pair: { flexDirection: 'row', gap: 10 },
  day: { width: 72 },
  note: { flex: 1, minWidth: 0 },
  quick: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  mark: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  letter: { color: '#FFFFFF' },
});
