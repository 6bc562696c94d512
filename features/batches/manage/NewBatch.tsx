/*
 * Shows the form of a batch, be it new, changed or the next run of an earlier one. Small
 * components load what the form starts from and show the state of the query until it is there;
 * `Form` mounts only then, because it copies that data into its own state once. After that `text`
 * and `picks` hold what is entered, and errors, hints and visible rows are worked out from them
 * and from the saved batch on each render. Both buttons end in `submit`, which checks the form,
 * may ask a question and passes on to `send`, while leaving with a draft runs `keepDraft`.
 */
import { useRouter } from 'expo-router';
import { useCallback, useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';

import { indiaDate } from '@/contract/agreed/indiaDates';
import type { BatchDetail, ClassDelivery, Weekday } from '@/contract/batches';
import type { IncludedGroupPick } from '@/contract/includedGroups';
import type { Task } from '@/contract/tasks';
import { useErrorText } from '@/core/api/useErrorText';
import { platformTime } from '@/core/clock/platformTime';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMay } from '@/core/communities/useMay';
import { hasEnded } from '@/core/format/batchEnd';
import { inIndia } from '@/core/format/inIndia';
import { toPaise } from '@/core/format/money';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { batchQuery } from '@/core/queries/batches';
import { groupsQuery } from '@/core/queries/groups';
import { tasksQuery } from '@/core/queries/tasks';
import { sameValue } from '@/core/writes/sameValue';
import { useOpened } from '@/core/writes/useOpened';
import { showAlert } from '@/device/alert';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { HeldPriceNote } from '@/features/selling/HeldPriceNote';
import { canComeWith, includedGroupsQuery } from '@/features/selling/includedGroups';
import { IncludedGroupsCard } from '@/features/selling/IncludedGroupsCard';
import { useYouKeep } from '@/features/payments/owner/useYouKeep';
import { showPublished } from '@/features/share/published/showPublished';
import { DetailsField } from '@/features/studio/details/DetailsField';
import { Section, Sections } from '@/kit/forms/Sections';
import { ManagePage, type Scroller } from '@/features/studio/ManagePage';
import { useAskToVerify } from '@/features/selling/sellGate';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Segmented } from '@/kit/choices/Segmented';
import { Toggle } from '@/kit/choices/Toggle';
import { ToolChips } from '@/kit/choices/ToolChips';
import { ClearAction } from '@/kit/fields/ClearAction';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { LinkInput } from '@/kit/fields/LinkInput';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { RowInput } from '@/kit/fields/RowInput';
import { DateBox } from '@/kit/forms/DateBox';
import { MoreOptions } from '@/kit/forms/MoreOptions';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { meetingLinkProblem } from '@/kit/richText/webLinks';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { kidsFit } from '@/shell/niche/nicheDefaults';
import { batchWordFor } from '@/shell/niche/nicheDefaults';
import { toHref } from '@/shell/toHref';

import { intlLocale, joinedWithAnd, WEEKDAYS, wordOf } from '../batchLabels';
import { firstClasses } from '../firstClasses';
import { batchHref } from '../list/BatchRows';
import { LanguagesRow } from '../list/languages';
import type { BatchIds } from '../page/batchCalls';
import {
  batchErrors,
  type BatchText,
  beginOn,
  CLASS_MINUTES,
  emptyBatch,
  endOn,
  GRACE_DAYS,
  INSTALMENT_PARTS,
  isOneDay,
  LENGTH_WEEKS,
  SHORT_CLASS_MINUTES,
  textOfBatch,
} from './batchForm';
import { isProject, type SavedBatch, useSaveBatch } from './useSaveBatch';

interface NewBatchProps {
  communityId: string;
  /** The batch to change; none for a new one. */
  batchId?: string;
  /** The one that the new batch follows. */
  previousBatchId?: string;
}

/**
 * The chips appear in this order, and `as const` keeps each key a literal, so that a picked one
 * fits `text.trial`.
 */
const TRIALS = ['none', 'free', 'paid'] as const;

/** In which card of the form each mistake shows. */
const CARD_OF = {
  name: 'name',
  days: 'days',
  start: 'days',
  fee: 'fee',
  link: 'link',
  end: 'days',
  trial: 'more',
} satisfies Record<ReturnType<typeof batchErrors>[number], string>;

/** The form of a batch. */
export function NewBatch({ communityId, batchId, previousBatchId }: NewBatchProps) {
  // An id to change wins over one to follow. The key mounts everything anew when the id changes:
  // `Form` fills its state once, so without it the text of one batch could stay on screen and be
  // saved under another.
  if (batchId) return <Changed key={batchId} communityId={communityId} batchId={batchId} />;
  if (previousBatchId) return <Following communityId={communityId} batchId={previousBatchId} />;
  return <Fresh communityId={communityId} />;
}

/** Where parents meet, a class is for their children until its teacher says otherwise. */
function Fresh({ communityId }: Pick<NewBatchProps, 'communityId'>) {
  const title = useFormTitle(communityId);
  const community = useCommunity(communityId);
  // The form has to wait for the niche, since `forMinors` is read only when its state is first
  // made. A niche that arrived later would no longer move the switch.
  if (community.data)
    return (
      <Form communityId={communityId} tasks={[]} forMinors={community.data.niche === 'parenting_kids'} />
    );
  return (
    <ManagePage communityId={communityId} title={title}>
      <ListState query={community} />
    </ManagePage>
  );
}

function Changed({ communityId, batchId }: BatchIds) {
  const title = useFormTitle(communityId, undefined, true);
  const batch = useOpened(batchQuery(communityId, batchId));
  const tasks = useOpened(tasksQuery(communityId, { batchId }));
  // Both answers are needed before the form mounts, as `textOfBatch` makes the starting text out
  // of the batch and its projects together. Other tasks of the batch are filtered out and never
  // reach the form.
  if (batch.data && tasks.data)
    return <Form communityId={communityId} existing={batch.data} tasks={tasks.data.filter(isProject)} />;
  // At least one of the two has no data here. The batch goes first, and the tasks are shown as the
  // open query only once the batch is there.
  return (
    <ManagePage communityId={communityId} title={title}>
      <ListState query={batch.data ? tasks : batch} />
    </ManagePage>
  );
}

/** It begins with all that the last one had, but for its days. */
function Following({ communityId, batchId }: BatchIds) {
  const title = useFormTitle(communityId);
  // Without this right no group is carried over: `picks` comes out empty, while the other terms of
  // the last batch still come along.
  const mayGive = useMay(communityId)('products.manage');
  const previous = useOpened(batchQuery(communityId, batchId));
  const tasks = useOpened(tasksQuery(communityId, { batchId }));
  const groups = useOpened(groupsQuery(communityId));
  // The included groups hang on the product, whose id is known only from the previous batch. Until
  // then the query is disabled, so it runs after the others rather than beside them.
  const productId = previous.data?.productId ?? '';
  const included = useOpened({ ...includedGroupsQuery(communityId, productId), enabled: productId !== '' });
  if (previous.data && tasks.data && groups.data && included.data) {
    // The fee of the last run decides here, as the new one begins with the same fee.
    const isFree = previous.data.feePaise === 0;
    // A group comes along only if the community still lists it and `canComeWith` accepts it for
    // this fee. With a `feePaise` of 0 a premium group that is joined by payment drops out, with
    // 50_000 it stays.
    const stillThere = groups.data.filter((group) => canComeWith(group, isFree)).map(({ id }) => id);
    const picks = included.data.groups
      .filter(({ groupId }) => mayGive && stillThere.includes(groupId))
      .map(({ groupId, accessDays }) => ({ groupId, accessDays }));
    // The batch is handed over as `previous`, not as `existing`, so the form treats all of it as
    // new: no members to protect, and a draft until it is published.
    return (
      <Form
        communityId={communityId}
        tasks={tasks.data.filter(isProject)}
        previous={previous.data}
        included={picks}
      />
    );
  }
  // The first of the three without data is shown. If all three have theirs, it can only be the
  // included groups that are still awaited.
  return (
    <ManagePage communityId={communityId} title={title}>
      <ListState query={[previous, tasks, groups].find(({ data }) => !data) ?? included} />
    </ManagePage>
  );
}

/** A batch, a cohort or a class, as its list calls it. */
function useFormTitle(communityId: string, batch?: BatchDetail, edits = false) {
  const niche = useCommunity(communityId).data?.niche;
  // With a batch at hand its own terms help to choose the word; without one, as on the loading
  // pages, the niche alone decides. The title can therefore change once the batch has loaded.
  const own = useStrings().batches.word[batch ? wordOf(batch, niche) : batchWordFor(niche)];
  return edits ? own.edit : own.newItem;
}

/**
 * The callers give `existing` or `previous` or neither, never both. `existing` is changed in
 * place, `previous` only lends its terms to a new batch, and `tasks` are the projects of whichever
 * was given. `forMinors` counts only when neither is there.
 */
interface FormProps {
  communityId: string;
  existing?: BatchDetail;
  tasks: readonly Task[];
  /** The one that the new batch follows: it begins with the same terms. */
  previous?: BatchDetail;
  /** The groups that came with that one. */
  included?: IncludedGroupPick[];
  /** What a new one begins with. */
  forMinors?: boolean;
}

function Form({ communityId, existing, tasks, previous, included = [], forMinors = false }: FormProps) {
  const router = useRouter();
  const strings = useStrings();
  const { batches, common, forms, formsLayout } = strings;
  const askToVerify = useAskToVerify(communityId);
  const words = batches.form;
  const explain = useErrorText();
  // This may still be undefined, since only `Fresh` waits for the community. What depends on it,
  // such as the shorter class lengths, then appears a little later.
  const niche = useCommunity(communityId).data?.niche;
  // Runs once, at mount, so later changes of the props do not overwrite what was typed. A
  // following batch takes over the text of the last one with both dates emptied, which makes its
  // teacher choose new ones.
  const [text, setText] = useState<BatchText>(() => {
    if (existing) return textOfBatch(existing, tasks);
    return previous
      ? { ...textOfBatch(previous, tasks), startsOn: '', endsOn: '' }
      : { ...emptyBatch, forMinors };
  });
  const nameField = useRef<TextInputInstance>(null);
  // These go to the server with each save, next to the text. For an existing batch they start
  // empty, because only `Following` passes `included`.
  const [picks, setPicks] = useState(included);
  // Mistakes are worked out on each render but shown only after the first try to save. From then
  // on they vanish one by one as the fields are put right.
  const [wasTried, setTried] = useState(false);
  // Each failed try puts a new array here, even when it names the same cards as before, so
  // `Sections` sees a change every time.
  const [sought, setSought] = useState<readonly string[]>([]);
  // Serves as the `key` of the folded options: each raise mounts them anew with `initiallyOpen`
  // true. A plain flag would not open them again for someone who had folded them after the first
  // failed try. Nothing typed there is lost, as it lives in `text`.
  const [timesUnfolded, setTimesUnfolded] = useState(0);
  const scroller = useRef<Scroller>(null);
  // Stays the same function across renders and looks up the scroller only when called, since the
  // ref is filled after the first render. Going to the very top is a jump, any other place is
  // scrolled to smoothly.
  const scrollTo = useCallback((y: number) => scroller.current?.scrollTo({ y, animated: y > 0 }), []);
  const title = useFormTitle(communityId, existing ?? previous, Boolean(existing));
  const save = useSaveBatch({ communityId, existing, tasks, previous, niche });
  const errors = batchErrors(text);
  const shown = wasTried ? errors : [];
  // Merges into the newest state, not into the text of this render, so two changes in a row to
  // different fields both survive.
  const set = (change: Partial<BatchText>) => setText((now) => ({ ...now, ...change }));
  const tell = (message: string) => showAlert(title, message, [{ text: batches.ok }]);

  // A batch that does not exist yet counts as a draft, too. This chooses the labels of both
  // buttons, whether leaving offers to save, and whether a success is announced as published.
  const isDraft = !existing || existing.status === 'draft';
  // The batch itself has been saved when this runs; its groups and projects can still fail, each
  // on its own. If both do, two alerts are raised.
  function tellOfRest({ groupsFailed, projectsFailed }: SavedBatch) {
    if (groupsFailed) tell(forms.saveFailed);
    if (projectsFailed) tell(batches.projectsFailed);
  }
  /** Before the form is left. Without a name or days it stays, and shows what is missing. */
  async function keepDraft() {
    // Throwing rejects the promise that the guard was given, just as a failed save does. A plain
    // return would look like a draft that was kept.
    if (!isComplete()) throw new Error('incomplete');
    // `mutateAsync` is needed for its promise, which ends only with the save and rejects if that
    // fails. `onError` merely adds the alert. Unlike `send`, this neither releases the guard nor
    // changes the route, as the guard is already handling the leaving.
    await save.mutateAsync(
      { text, mode: 'draft', picks },
      { onSuccess: tellOfRest, onError: (error) => tell(explain(error)) },
    );
  }
  // Leaving offers no draft for a batch that is already open, because saving it in that mode would
  // take it back.
  const guard = useLeaveGuard([text, picks], { onSaveDraft: isDraft ? keepDraft : undefined });
  // `join` turns a missing id into nothing: a fresh batch in community "c" is kept as "batch.c.",
  // one that follows "b" as "batch.c.b". Half-written forms of different origins therefore do not
  // mix.
  const keptAs = ['batch', communityId, previous?.id].join('.');
  // An existing batch gets no key. What was kept is merged over the starting text, so a field that
  // the kept copy lacks holds on to its starting value.
  useKeptForm(existing ? undefined : keptAs, { text, picks }, (kept) => {
    set(kept.text);
    setPicks(kept.picks);
  });

  function isComplete() {
    setTried(true);
    // The check also acts: it turns on the error texts, puts the cursor into a missing name and,
    // further down, sends the page to the cards with mistakes. Call it once for each try, and not
    // merely to ask whether the form is valid.
    if (errors.includes('name')) nameField.current?.focus();
    if (errors.length === 0) return true;
    // Several mistakes can share a card: a wrong start and a wrong end give "days" twice. The card
    // "more" is folded at first, so it has to be opened or its mistake would stay hidden.
    const cards = errors.map((error) => CARD_OF[error]);
    if (cards.includes('more')) setTimesUnfolded((times) => times + 1);
    setSought(cards);
    return false;
  }

  const takeBack = () =>
    confirmAction({
      title: words.takeBackTitle,
      message: words.takeBackBody,
      confirmLabel: words.takeBack,
      cancelLabel: common.cancel,
      // This takes the usual way of a save, so what was typed is stored along with it, and a form
      // with mistakes is not taken back but shows them.
      onConfirm: () => submit('draft'),
    });

  /** The next run, made out of the last one, would let all its members in for free. */
  function askWhetherMoved({ id, seatsTaken }: BatchDetail) {
    // Offers three ways: stay on the form, begin a new batch that follows this one, or move this
    // one with its members after all. Only the last one saves, and it calls `send` directly, since
    // `submit` would ask the same question again.
    const { title: isOver, body, move } = words.over;
    showAlert(isOver, body(seatsTaken), [
      { text: strings.leaveForm.keep, style: 'cancel' },
      {
        text: batches.run.followOn,
        onPress() {
          // Released before the route changes, so that the guard does not hold it up. Changes
          // typed here are not taken along: the new form loads the batch by its id, as it was last
          // saved.
          guard.release();
          router.replace(toHref(`/community/${communityId}/batches/new?previousBatchId=${id}`));
        },
      },
      { text: move, onPress: () => send('open') },
    ]);
  }

  function submit(mode: 'open' | 'draft') {
    if (!isComplete()) return;
    // The start must have been changed and lie on today or later, by the day in India. The dates
    // are compared as text, which works because year, month and day stand in that order. If today
    // is the 10th, a start moved to the 12th counts, one corrected to the 8th does not.
    const isAhead = text.startsOn !== existing?.startsOn && text.startsOn >= indiaDate(platformTime());
    // All must hold before anything is asked: the batch is to be open, has members, has ended and
    // gets a new start ahead. `hasMembers` is declared further down, which is fine because this
    // runs only after the render has finished.
    if (mode === 'open' && hasMembers && isAhead && hasEnded(existing)) askWhetherMoved(existing);
    else send(mode);
  }

  function send(mode: 'open' | 'draft') {
    // The plain `mutate` is enough, as nobody waits for the result here. Its callbacks run only
    // while the form is still mounted.
    save.mutate(
      { text, mode, picks },
      {
        // A held batch is stored, too, but is not announced as published; the request to verify
        // comes instead, and the alert about projects is left out. The guard is released before
        // the route is replaced, or the form just saved could still count as unsaved. Saving a
        // batch that was already open announces nothing.
        onSuccess(saved) {
          const { id, held } = saved;
          tellOfRest({ ...saved, projectsFailed: saved.projectsFailed && !held });
          if (held) askToVerify({ saved: true });
          guard.release();
          router.replace(batchHref(communityId, id, '/manage'));
          // Later it is nothing new.
          if (mode === 'open' && isDraft && !held) showPublished({ slug: 'batch', id });
        },
        // The form stays as it is, with its text and the guard in place, so the same save can be
        // tried again.
        onError: (error) => tell(explain(error)),
      },
    );
  }
  // The variables of the running save tell which button was pressed. That one shows the progress
  // and the other is disabled, so the two modes cannot overlap. A draft saved on leaving uses the
  // same mutation and shows on the draft button.
  const saving = (mode: 'open' | 'draft') => save.isPending && save.variables.mode === mode;
  // The date of a class of one day names its weekday, too, and it is paid for once: there is nothing else to choose.
  const isSingle = isOneDay(text);
  // False for a following batch, however full the previous one was. TypeScript also learns from
  // this constant that `existing` is defined, which the lines below rely on.
  const hasMembers = existing !== undefined && existing.seatsTaken > 0;
  // Concerns the days that members already have. It is off only where the batch was one day and
  // remains one day; a single day that grows into weeks does keep them.
  const keepsDays = hasMembers && !(isOneDay(existing) && isOneDay(text));
  // Sorted copies are compared, because the days are stored in the order they were tapped:
  // Wednesday then Monday is the same as Monday then Wednesday. A batch without a schedule counts
  // as one without days.
  const movesDays = keepsDays && !sameValue(text.days.toSorted(), (existing.schedule?.days ?? []).toSorted());
  const movesStart = keepsDays && text.startsOn !== existing.startsOn;
  // A missing number of instalments counts as one, which means that nothing is left to pay in
  // parts.
  const owesParts = hasMembers && (existing.instalments ?? 1) > 1;
  // With members who pay by the month, the way of paying becomes a plain line of text instead of a
  // choice.
  const paysMonthly = hasMembers && existing.feeMode === 'monthly' && existing.feePaise > 0;
  const number = (value: string) => value.replaceAll(/\D/g, '');
  // An empty field and any way of writing zero, such as "0" or "00", mean free. Text that is no
  // number counts as a fee, since NaN is not 0, so the rows about the fee stay in view while it is
  // being corrected.
  const hasFee = text.fee.trim() !== '' && Number(text.fee) !== 0;
  const kept = useYouKeep(communityId, toPaise(text.fee), 'course');
  // The saved batch is turned into form text again, so that old and new are compared in the same
  // shape. Without members it is false, and no hint about a new fee appears.
  const was = hasMembers && textOfBatch(existing, tasks);
  // Compared in paise, so another way of writing the same amount is no change. From 120_000 paise,
  // typing 1500 gives 150_000 and counts; so does a new way of paying with the amount untouched.
  // Making the batch free does not.
  const isNewFee = was && hasFee && (toPaise(text.fee) !== toPaise(was.fee) || text.feeMode !== was.feeMode);
  // One day that was paid for is a month of what it becomes.
  const paidForAll =
    hasMembers && existing.feeMode === 'one_time' && existing.feePaise > 0 && !isOneDay(existing);
  // A course of several weeks that was paid once always gets the sentence for new members, even if
  // it now turns monthly. A single day paid with 50_000 does not count as paid for all, so once it
  // becomes monthly weeks it gets the one about next month.
  const forWhom =
    !paidForAll && text.feeMode === 'monthly' && !isSingle ? words.feeFromNext : words.feeForNew;
  // What the owner keeps replaces the general hint and silences the one about parts, while the
  // sentence on a new fee is added in either case. False entries are dropped before the rest is
  // joined with spaces.
  const feeHints = [kept ?? words.feeHint, !kept && owesParts && words.feeHintParts, isNewFee && forWhom];
  // Only a preview for the start row, shown when there are no members and the batch is more than
  // one day. The locale hook inside must run on each render, so this cannot move behind a
  // condition.
  const first = firstClasses(text.startsOn, text.days, text.time, intlLocale(useLocale()));
  const isShort = text.forMinors || niche === 'music_dance';
  // The row adds the current `text.minutes` to these, removes doubles and sorts, so a length that
  // is set but not in the lists keeps its chip, for instance after the switch for children is
  // turned off.
  const lengths = isShort ? [...SHORT_CLASS_MINUTES, ...CLASS_MINUTES] : CLASS_MINUTES;
  // The key is limited to fields that hold true or false, as it is written back with whatever the
  // switch reports.
  const toggle = (
    key: 'asksFirst' | 'forMinors' | 'parentMustStay' | 'createGroup' | 'hasProjects',
    label: string,
  ) => <Toggle value={text[key]} onValueChange={(on) => set({ [key]: on })} accessibilityLabel={label} />;
  // Rows that do not apply are hidden, but their values stay in `text`. Going from 8 weeks to 4
  // shows 4 project fields, yet the array keeps its length of 8 through further typing, so the
  // later titles return with the weeks. Choosing a number of weeks empties the end date, so the
  // two never compete, and "no end" is stored as null. While a following batch has no start yet,
  // its first date is worked out from `previous`, whose own dates the text has lost.
  return (
    <ManagePage
      communityId={communityId}
      title={title}
      scrollRef={(view) => void (scroller.current = view)}
      footer={
        <ActionBar>
          <ButtonRow>
            <Button
              variant="secondary"
              title={isDraft ? words.draft : words.takeBack}
              loading={saving('draft')}
              disabled={saving('open')}
              onPress={isDraft ? () => submit('draft') : takeBack}
            />
            <Button
              title={isDraft ? words.publish : words.save}
              loading={saving('open')}
              disabled={saving('draft')}
              onPress={() => submit('open')}
            />
          </ButtonRow>
        </ActionBar>
      }
    >
      <Sections sought={sought} scrollTo={scrollTo}>
        <Stack>
          <Section name="name">
            <FormCard>
              <FormRow label={words.name} error={shown.includes('name') && words.nameMissing}>
                <RowInput
                  ref={nameField}
                  aria-label={words.name}
                  value={text.name}
                  onChangeText={(name) => set({ name })}
                  maxLength={120}
                />
              </FormRow>
              <FormRow optional label={words.about}>
                <RowInput
                  aria-label={words.about}
                  value={text.description}
                  onChangeText={(description) => set({ description })}
                  maxLength={200}
                />
              </FormRow>
            </FormCard>
          </Section>
          <Section name="days">
            <FormCard>
              {isSingle ? null : (
                <FormRow
                  label={words.days}
                  hint={movesDays && words.daysKeep}
                  error={shown.includes('days') && words.daysMissing}
                >
                  <ToolChips<Weekday>
                    options={WEEKDAYS.map((key) => ({ key, label: batches.dayShort[key] }))}
                    isOn={(day) => text.days.includes(day)}
                    onPick={(day) =>
                      set({
                        days: text.days.includes(day)
                          ? text.days.filter((each) => each !== day)
                          : [...text.days, day],
                      })
                    }
                  />
                </FormRow>
              )}
              <FormRow label={inIndia(words.time, strings)}>
                <DateBox
                  mode="time"
                  label={inIndia(words.time, strings)}
                  value={text.time}
                  onChange={(time) => set({ time })}
                />
              </FormRow>
              <FormRow label={words.length}>
                <ToolChips
                  variant="radio"
                  options={[...new Set([...lengths, text.minutes])]
                    .toSorted((a, b) => a - b)
                    .map((minutes) => ({ key: String(minutes), label: words.minutes(minutes) }))}
                  isOn={(key) => Number(key) === text.minutes}
                  onPick={(key) => set({ minutes: Number(key) })}
                />
              </FormRow>
              <FormRow
                label={words.startsOn}
                hint={
                  hasMembers
                    ? movesStart && words.daysKeep
                    : !isSingle &&
                      first.length > 0 &&
                      words.firstOn(joinedWithAnd(first.map(({ day }) => day)))
                }
                error={shown.includes('start') && words.startMissing}
              >
                <DateBox
                  label={words.startsOn}
                  value={text.startsOn}
                  onChange={(startsOn) => set(beginOn(startsOn, text.startsOn ? text : (previous ?? text)))}
                />
              </FormRow>
              <FormRow
                optional
                label={words.endsOn}
                labelAction={<ClearAction value={text.endsOn} onClear={() => set(endOn('', text))} />}
                error={shown.includes('end') && words.endWrong}
              >
                <DateBox
                  label={words.endsOn}
                  value={text.endsOn}
                  onChange={(endsOn) => set(endOn(endsOn, text))}
                />
              </FormRow>
              {isSingle ? null : (
                <FormRow label={words.weeks}>
                  <ToolChips
                    variant="radio"
                    options={[
                      { key: '', label: words.noEnd },
                      ...LENGTH_WEEKS.map((weeks) => ({
                        key: String(weeks),
                        label: words.weeksCount(weeks),
                      })),
                    ]}
                    isOn={(key) => (key ? Number(key) === text.weeks : !text.weeks && !text.endsOn)}
                    onPick={(key) => set({ weeks: Number(key) || null, endsOn: '' })}
                  />
                </FormRow>
              )}
            </FormCard>
          </Section>
          <Section name="fee">
            <FormCard>
              <FormRow
                label={words.fee}
                hint={feeHints.filter(Boolean).join(' ')}
                error={shown.includes('fee') && words.feeWrong}
              >
                <MoneyInput aria-label={words.fee} value={text.fee} onChangeText={(fee) => set({ fee })} />
              </FormRow>
              {hasFee ? <HeldPriceNote communityId={communityId} status={existing?.status} /> : null}
              {hasFee && paysMonthly ? <FormRow label={words.feeMode} value={words.monthly} /> : null}
              {hasFee && !paysMonthly && !isSingle ? (
                <FormRow label={words.feeMode} hint={text.feeMode === 'monthly' && words.monthlyHint}>
                  <Segmented
                    kind="value"
                    label={words.feeMode}
                    options={[
                      { key: 'monthly', label: words.monthly },
                      { key: 'one_time', label: words.oneTime },
                    ]}
                    value={text.feeMode}
                    onChange={(feeMode) => set({ feeMode })}
                  />
                </FormRow>
              ) : null}
              {hasFee && text.feeMode === 'one_time' && !isSingle ? (
                <FormRow label={words.parts}>
                  <ToolChips
                    variant="radio"
                    options={INSTALMENT_PARTS.map((parts) => ({
                      key: String(parts),
                      label: words.part(parts),
                    }))}
                    isOn={(key) => Number(key) === text.parts}
                    onPick={(key) => set({ parts: Number(key) })}
                  />
                </FormRow>
              ) : null}
              <FormRow label={words.seats} hint={words.seatsHint}>
                <RowInput
                  aria-label={words.seats}
                  value={text.seats}
                  onChangeText={(seats) => set({ seats: number(seats) })}
                  inputMode="numeric"
                  maxLength={5}
                />
              </FormRow>
            </FormCard>
          </Section>
          <Section name="link">
            <FormCard>
              <FormRow label={words.delivery} hint={text.delivery === 'live' && words.liveHint}>
                <Segmented<ClassDelivery>
                  kind="value"
                  label={words.delivery}
                  options={(['link', 'live', 'phone'] as const).map((key) => ({
                    key,
                    label: words.deliveries[key],
                  }))}
                  value={text.delivery}
                  onChange={(delivery) => set({ delivery })}
                />
              </FormRow>
              {text.delivery === 'link' ? (
                <FormRow
                  optional
                  label={words.link}
                  error={meetingLinkProblem(text.link) === 'http' && words.linkBad}
                >
                  <LinkInput
                    aria-label={words.link}
                    value={text.link}
                    showError={shown.includes('link')}
                    onChangeText={(link) => set({ link })}
                  />
                </FormRow>
              ) : null}
              <FormRow optional label={words.place}>
                <RowInput
                  aria-label={words.place}
                  value={text.place}
                  onChangeText={(place) => set({ place })}
                  maxLength={200}
                />
              </FormRow>
            </FormCard>
          </Section>
          <FormCard>
            <FormRow
              label={words.joinMode}
              value={words.joinModeMeta}
              trailing={toggle('asksFirst', words.joinMode)}
            />
            <FormRow
              label={words.minors}
              value={words.minorsMeta}
              hint={hasMembers && !existing.forMinors && text.forMinors && words.minorsLate}
              trailing={toggle('forMinors', words.minors)}
            />
            {text.forMinors ? (
              <FormRow label={words.parentStays} trailing={toggle('parentMustStay', words.parentStays)} />
            ) : null}
            {existing ? null : <FormRow label={words.group} trailing={toggle('createGroup', words.group)} />}
          </FormCard>
          {kidsFit(niche) && !existing && !previous ? (
            <Card kind="list">
              <Row
                chevron
                wrap
                title={batches.kids.title}
                meta={batches.kids.purpose}
                onPress={() =>
                  guard.leave(() => router.replace(toHref(`/community/${communityId}/kids-class/new`)))
                }
              />
            </Card>
          ) : null}
          {text.weeks ? (
            <FormCard>
              <FormRow
                label={words.projects}
                value={words.projectsMeta}
                trailing={toggle('hasProjects', words.projects)}
              />
              {text.hasProjects
                ? Array.from({ length: text.weeks }, (_, at) => (
                    <FormRow key={at} optional label={words.project(at + 1)}>
                      <RowInput
                        aria-label={words.project(at + 1)}
                        value={text.projects[at] ?? ''}
                        onChangeText={(typed) =>
                          set({
                            projects: Array.from(
                              { length: Math.max(text.weeks!, text.projects.length) },
                              (__, week) => (week === at ? typed : (text.projects[week] ?? '')),
                            ),
                          })
                        }
                        maxLength={160}
                      />
                    </FormRow>
                  ))
                : null}
            </FormCard>
          ) : null}
          <Section name="more">
            <MoreOptions
              key={timesUnfolded}
              title={formsLayout.moreOptions}
              initiallyOpen={timesUnfolded > 0}
            >
              <DetailsField
                communityId={communityId}
                kind="batch"
                title={text.name}
                value={text.details}
                onChange={(details) => set({ details })}
              />
              <FormRow label={words.grace}>
                <ToolChips
                  variant="radio"
                  options={GRACE_DAYS.map((days) => ({ key: String(days), label: words.graceDays(days) }))}
                  isOn={(key) => Number(key) === text.graceDays}
                  onPick={(key) => set({ graceDays: Number(key) })}
                />
              </FormRow>
              {isSingle ? null : (
                <FormRow label={words.trial}>
                  <ToolChips
                    variant="radio"
                    options={TRIALS.map((key) => ({ key, label: words.trials[key] }))}
                    isOn={(key) => key === text.trial}
                    onPick={(trial) => set({ trial })}
                  />
                </FormRow>
              )}
              {text.trial === 'paid' && !isSingle ? (
                <FormRow label={words.trialPrice} error={shown.includes('trial') && words.feeWrong}>
                  <MoneyInput
                    aria-label={words.trialPrice}
                    value={text.trialPrice}
                    onChangeText={(trialPrice) => set({ trialPrice })}
                  />
                </FormRow>
              ) : null}
              <FormRow optional label={words.level}>
                <RowInput
                  aria-label={words.level}
                  value={text.level}
                  onChangeText={(level) => set({ level })}
                  maxLength={60}
                />
              </FormRow>
              <LanguagesRow value={text.languages} onChange={(languages) => set({ languages })} />
            </MoreOptions>
          </Section>
          <IncludedGroupsCard
            communityId={communityId}
            productId={existing?.productId ?? null}
            ownGroupId={existing?.groupId}
            isFree={!hasFee}
            pending={picks}
            onPending={setPicks}
          />
        </Stack>
      </Sections>
    </ManagePage>
  );
}
