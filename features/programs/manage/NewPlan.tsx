/*
 * Shows one form in which a plan is written day by day, saved and put out. What is typed lives in
 * state and in a kept draft; a save takes it through submit, ensureProgram, putDay and publish, in
 * that order, since a day needs the plan's id and publishing comes last. Reading goes the other
 * way: read replaces the lines with those of a day on the platform. Beside the typed values stand
 * saved and savedLines, the last known state there, and the difference decides what is sent at
 * all.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { ProgramDetail } from '@/contract/programs';
import { ApiError } from '@/core/api/ApiError';
import { fromPaise, toPaise } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { invalidatePrograms, programListQuery, programQuery } from '@/core/queries/programReads';
import { changedFields, onTopOf, withoutSent } from '@/core/writes/onTopOf';
import { says } from '@/core/writes/says';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { createOnce } from '@/features/selling/createOnce';
import { isUnverifiedError, useAskToVerify } from '@/features/selling/sellGate';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Toggle } from '@/kit/choices/Toggle';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FormCard } from '@/kit/fields/FormCard';
import { FormPair } from '@/kit/fields/FormPair';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { defaultCheckinMetrics } from '@/shell/niche/nicheDefaults';
import { useCurrentNiche } from '@/shell/niche/useNicheExample';
import { toHref } from '@/shell/toHref';
import { useRouterHere } from '@/shell/useRouterHere';

import { WEEKDAYS } from './NewProgram';
import { itemOfLine, lineOfItem, newLine, type PlanLine } from './planLines';
import { changeProgram, createProgram, type ProgramIds, saveDay } from './programCalls';
import { ReleaseSheet } from './ReleaseSheet';
import { SellCard } from './SellCard';
import { SwapsField } from './SwapsField';

/**
 * In days. A plan merged in from the platform may have another length: then no chip is on, and
 * days keeps its value until one is picked.
 */
const LENGTHS = [7, 14, 21, 28];

/**
 * The weekday is optional because a routine leaves it out, so a change to a routine never carries
 * one.
 */
type PlanFields = Pick<ProgramDetail, 'title' | 'days' | 'sellPricePaise'> &
  Partial<Pick<ProgramDetail, 'checkinWeekday'>>;

/**
 * Keys are dropped since they are given anew whenever lines are restored, and would make equal
 * lines look different. Null lines give undefined, not a string.
 */
const textOf = (lines: readonly PlanLine[] | null) =>
  JSON.stringify(lines?.map(({ key: _key, ...line }) => line));

/**
 * Blanks count as nothing, and so does the part: a fresh line that merely belongs to the morning
 * is still empty.
 */
const saysNothing = ({ title, time, amount, swaps }: PlanLine) =>
  ![title, time, amount, swaps].join('').trim();

interface NewPlanProps {
  mode: 'diet' | 'routine';
  communityId: string;
  communityName: string;
}

/** Writes a diet plan or a routine in short lines, day by day. */
export function NewPlan(props: NewPlanProps) {
  // A new key makes React mount PlanPage afresh, and with it every piece of state in there. Called
  // twice from the same render, onAnew sets the same number, so the page is replaced once.
  const [round, setRound] = useState(0);
  return <PlanPage key={round} {...props} onAnew={() => setRound(round + 1)} />;
}

function PlanPage({ mode, communityId, communityName, onAnew }: NewPlanProps & { onAnew: () => void }) {
  const router = useRouterHere();
  const client = useQueryClient();
  const niche = useCurrentNiche();
  const { programs, forms, common } = useStrings();
  const askToVerify = useAskToVerify(communityId);
  const words = programs.planForm;
  const isDiet = mode === 'diet';
  // A diet has one nameless part and so begins with one line; a routine begins with one line for
  // each of its two parts.
  const parts = isDiet ? [undefined] : [words.morning, words.evening];
  const [title, setTitle] = useState('');
  const [days, setDays] = useState(isDiet ? 7 : 28);
  const [weekday, setWeekday] = useState<number>(0);
  const [sells, setSells] = useState(false);
  const [price, setPrice] = useState('');
  /** What was saved from here: the plan's own pages may have changed it since. */
  const [saved, setSaved] = useState<Partial<PlanFields>>({});
  // Null until the first save has created the plan or a draft brings its id. It decides whether a
  // save creates or changes.
  const [programId, setProgramId] = useState<string | null>(null);
  const [day, setDay] = useState(1);
  // Null for a day that could not be read: saving it would wipe it.
  const [lines, setLines] = useState<PlanLine[] | null>(() => parts.map((part) => newLine(part)));
  /** The day has lines on the platform. */
  const [isStored, setStored] = useState(false);
  // While it is on, the day buttons are hidden and a save writes the open lines to all days.
  const [everyDay, setEveryDay] = useState(!isDiet);
  /** The days that were saved with lines of their own. */
  const [written, setWritten] = useState<number[]>([]);
  /** As it stands on the platform, while its coach is asked about its empty days. */
  const [unfinished, setUnfinished] = useState<ProgramDetail | null>(null);
  // Holds back the error at an empty name until a save was tried.
  const [wasTried, setTried] = useState(false);
  /** The lines as they were last read or saved here; none while they are to go into other days, too. */
  const [savedLines, setSavedLines] = useState<string>();
  const contents = textOf(lines);
  // Holds what the coach can type and nothing the app keeps for itself, so setting programId or
  // saved does not count as an unsaved change.
  const now = JSON.stringify([title, days, weekday, sells, price, everyDay, contents]);
  const guard = useLeaveGuard(now);
  // With staleTime 0 the cache is passed over: lines and fields are compared with what is on the
  // platform now, not with an earlier read.
  const readProgram = (id: string) => client.fetchQuery({ ...programQuery(communityId, id), staleTime: 0 });
  // A read run as a mutation, because it is started by a press and its pending state locks the
  // buttons. It touches the day and its lines, not the title, length or price.
  const read = useMutation({
    async mutationFn(at: { id: string; day: number }) {
      const program = await readProgram(at.id);
      return program.dayList.find((each) => each.day === at.day)?.items ?? [];
    },
    // The lines go before the answer comes. If the old ones stayed, they could be saved under the
    // new day's number. Null also disables Save and Publish.
    onMutate(at) {
      setDay(at.day);
      setLines(null);
    },
    // A day that the platform does not list arrives as an empty array: isStored turns false and
    // blank lines are shown. The same lines are noted in savedLines, so a day that was only looked
    // at counts as untouched.
    onSuccess(items) {
      setStored(items.length > 0);
      const standing = items.length > 0 ? items.map(lineOfItem) : parts.map((part) => newLine(part));
      setLines(standing);
      setSavedLines(textOf(standing));
      guard.rebase();
    },
    // Nothing to report: the lines are still null, and the page shows its own failure with a retry
    // for the same day.
    onError: () => undefined,
  });
  // Turns the typed text, or that of a draft, into the fields to be sent. With sells on, 499
  // becomes 49_900; with sells off it becomes null, whatever the field still holds. A price that
  // gives no amount becomes null as well, which is why submit stops it first.
  const planOf = (
    text: Pick<typeof typed, 'title' | 'days' | 'weekday' | 'sells' | 'price'>,
  ): PlanFields => ({
    title: text.title.trim(),
    days: text.days,
    sellPricePaise: (text.sells && toPaise(text.price)) || null,
    ...(isDiet && { checkinWeekday: text.weekday }),
  });
  // All that the draft keeps. isSaved tells the next start that the lines may be replaced by the
  // platform's: the plan exists, and either nothing was typed since or the day could not be read.
  const typed = {
    title,
    days,
    weekday,
    sells,
    price,
    saved,
    programId,
    day,
    lines,
    isStored,
    everyDay,
    written,
    isSaved: !!programId && (!guard.dirty || !lines),
  };
  // Mode and community are part of the key, so a diet and a routine begun in the same community do
  // not overwrite each other. The draft is put back at once; the platform's answer is laid over it
  // later.
  useKeptForm(`plan.${mode}.${communityId}`, typed, (kept) => {
    setTitle(kept.title);
    setDays(kept.days);
    setWeekday(kept.weekday);
    setSells(kept.sells);
    // Kept by an app that asked for no price yet, it has none.
    setPrice(kept.price ?? '');
    setSaved(kept.saved);
    setProgramId(kept.programId);
    setDay(kept.day);
    // Their numbers are given anew with each start of the app.
    setLines(kept.lines?.map((line) => ({ ...line, key: newLine().key })) ?? null);
    setStored(kept.isStored);
    setEveryDay(kept.everyDay);
    setWritten(kept.written);
    // A draft without an id was never created as far as the form knows, so there is nothing to
    // compare it with.
    if (!kept.programId) return;
    // With nothing typed since, it is read again: it may have been written on elsewhere.
    if (kept.isSaved) read.mutate({ id: kept.programId, day: kept.day });
    void readProgram(kept.programId).then(
      (program) => {
        // It was put out elsewhere since: what is written here now would take the place of what members follow.
        if (program.publishedAt) return onAnew();
        const { title: name, days: length, checkinWeekday, sellPricePaise } = program;
        const stands = { title: name, days: length, checkinWeekday, sellPricePaise };
        const mine = planOf(kept);
        // Each field is weighed three ways. Saved as Soups and still typed as Soups, a title that
        // now stands as Stews becomes Stews; had the coach typed Broths, Broths would stay. A
        // field missing from saved is taken as opened with the platform's value, so a different
        // typed value counts as a change.
        const both = onTopOf<PlanFields>(stands, { opened: { ...stands, ...kept.saved }, typed: mine });
        setTitle(both.title);
        setDays(both.days);
        setWeekday(both.checkinWeekday ?? 0);
        // Switch and field are left alone unless the merge changed the price. With sells on and no
        // price typed yet, both sides may be null, and the switch then stays on. If 49_900 was
        // saved and typed but the platform now has null, the switch goes off.
        if (both.sellPricePaise !== mine.sellPricePaise) {
          setSells(both.sellPricePaise !== null);
          setPrice(fromPaise(both.sellPricePaise));
        }
        // From here on changes are measured against the platform, so the next save sends just what
        // the coach typed differently. If the read fails, the draft stays as it was restored.
        return setSaved(stands);
      },
      () => undefined,
    );
  });
  // Held in state so that all saves of this page share one, and a second attempt at creating meets
  // what the first one left behind.
  const [once] = useState(() =>
    createOnce(async () => client.fetchQuery({ ...programListQuery(communityId), staleTime: 0 })),
  );
  const plan = planOf(typed);
  // Lines without a dish or product are not sent; submit has already refused those that say
  // something else.
  const named = (lines ?? []).filter((line) => line.title.trim());

  // Days may stay empty; one that had lines is not emptied here.
  const isBlank = !!lines?.every(saysNothing);
  // Decides whether the day is sent at all. It is not when the lines equal the last ones read or
  // saved, or when the day has nothing stored and nothing typed. A stored day whose lines were all
  // blanked is not untouched, and submit refuses it. Before the plan exists this is false, so a
  // first save needs at least one named line.
  const isUntouched = !!programId && (contents === savedLines || (!isStored && isBlank));

  async function ensureProgram() {
    const kind = isDiet ? ('meal' as const) : ('practice' as const);
    if (programId) {
      // For a saved title Soups and a typed Stews the change is the title alone; the length is not
      // sent and cannot undo one set elsewhere. No difference means no request.
      const change = changedFields({ opened: saved, typed: plan });
      if (Object.keys(change).length === 0) return programId;
      // Set before the call, and to the full plan only after it: a change that fails is not taken
      // as saved and goes out again with the next press.
      setSaved(withoutSent(saved, change));
      await changeProgram({ communityId, programId }, change);
      setSaved(plan);
      return programId;
    }
    // The plan is created unpublished and without days, which follow in putDay. Should an earlier
    // attempt have reached the platform, isIt is there to recognize that program in the list, and
    // change brings it up to what is typed now.
    const { id } = await once({
      create: () =>
        createProgram(communityId, {
          ...plan,
          kind,
          checkinWeekday: isDiet ? weekday : null,
          checkinMetrics: isDiet ? defaultCheckinMetrics(niche, kind) : [],
          publish: false,
          weekBlocks: [],
          weekPattern: [],
          mondayStart: false,
        }),
      isIt: (program) => says(program, { ...plan, kind }),
      change: (program) => changeProgram({ communityId, programId: program.id }, plan),
    });
    // Noted before the day is sent. If putDay then fails, the next press changes this plan and
    // does not create a second one.
    setProgramId(id);
    setSaved(plan);
    return id;
  }
  async function putDay(id: string) {
    // Forgotten first: should the call fail, it is unknown what the day holds, and the lines must
    // count as unsaved.
    setSavedLines(undefined);
    await saveDay({ communityId, programId: id }, day, {
      items: named.map(itemOfLine),
      applyToAll: everyDay,
    });
  }
  function showOut(id: string) {
    // The guard lets go before the page is replaced, as leaving is now intended.
    guard.release();
    showToast(programs.builder.published, { icon: 'check', tone: 'done' });
    router.replace(toHref(`/community/${communityId}/programs/${id}`));
  }
  // Only what goes out is refused a price: the days are saved by then.
  const reportFailure = (error: unknown) =>
    isUnverifiedError(error) ? askToVerify({ saved: true }) : reportSaveFailure(error, forms);
  // A number is the day to turn to after saving, stay keeps the page as it is, and publish also
  // puts the plan out.
  const save = useMutation({
    async mutationFn(next: number | 'publish' | 'stay') {
      const id = await ensureProgram();
      if (!isUntouched) await putDay(id);
      // False here means that a diet has empty days. The plan is then read again, so that the
      // sheet can ask about it as it stands.
      const isOut = next === 'publish' && (await publish({ communityId, programId: id }, !isDiet));
      const asks = next === 'publish' && !isOut ? await readProgram(id) : null;
      // Lines written to every day leave no day with its own. Otherwise the open day is added: [1]
      // on day 2 becomes [1, 2]. A day saved twice stands in the list twice, which does no harm,
      // since it is only searched.
      const ownLines = everyDay ? [] : [...written, day];
      return { id, sent: now, sentLines: contents, asks, wrote: isUntouched ? null : ownLines };
    },
    onSuccess({ id, sent, sentLines, asks, wrote }, next) {
      // Goes by the lines as they were sent, not as they read now, so typing done during the calls
      // still differs from savedLines.
      if (wrote) {
        setSavedLines(sentLines);
        setStored(true);
        setWritten(wrote);
      }
      void invalidatePrograms(client, communityId);
      if (next === 'publish' && !asks) return showOut(id);
      if (asks) setUnfinished(asks);
      else showToast(words.saved, { icon: 'check', tone: 'done' });
      // What was typed meanwhile is still to be saved.
      if (sent !== now) return undefined;
      // Reached only if nothing was typed during the save; read clears the lines, and would
      // otherwise take that typing with them.
      guard.rebase();
      return typeof next === 'number' ? read.mutate({ id, day: next }) : undefined;
    },
    onError: reportFailure,
  });
  // The coach's answer to the sheet: puts out a diet although some of its days are empty.
  const release = useMutation({
    mutationFn: (id: string) => changeProgram({ communityId, programId: id }, { release: true }),
    onSuccess({ id }) {
      void invalidatePrograms(client, communityId);
      setUnfinished(null);
      showOut(id);
    },
    onError: reportFailure,
  });
  // Checks run from the cheapest refusal to the one question, and nothing is sent until all have
  // passed. An empty name is shown at its field, the others as a toast.
  function submit(next: number | 'publish' | 'stay') {
    setTried(true);
    if (!title.trim() || !lines) return undefined;
    // Without this a plan meant to be sold would be saved as free, since planOf turns a missing
    // price into null.
    if (sells && !plan.sellPricePaise) return showToast(programs.form.priceMissing, { icon: 'info' });
    // "8 am, 2 idlis" without a dish would be left out, and told as saved.
    if (lines.some((line) => !line.title.trim() && !saysNothing(line)))
      return showToast(programs.dayNeedsName, { icon: 'info' });
    // Turning the page or publishing may pass over an empty day that was left alone. Pressing Save
    // there has nothing to save, and says so.
    const mayBeEmpty = next !== 'stay' && isUntouched;
    if (named.length === 0 && !mayBeEmpty) return showToast(words.emptyDay, { icon: 'info' });
    // Asks only where other days would lose lines of their own. With written [1, 3] and day 1
    // open, day 3 would be overwritten; with [1] nothing else is lost.
    const replaces = everyDay && !isUntouched && written.some((each) => each !== day);
    if (!replaces) return save.mutate(next);
    return confirmAction({
      title: words.replaceDays,
      message: words.replaceDaysBody,
      confirmLabel: words.replace,
      cancelLabel: common.cancel,
      onConfirm: () => save.mutate(next),
    });
  }
  // With nothing unsaved the next day is simply read. Otherwise this day is saved first, and the
  // save turns the page when it succeeds.
  const turnTo = (next: number) =>
    programId && !guard.dirty ? read.mutate({ id: programId, day: next }) : submit(next);
  const edit = (key: number, change: Partial<PlanLine>) =>
    setLines((all) => all?.map((line) => (line.key === key ? { ...line, ...change } : line)) ?? null);
  // The last line can be removed, too. An empty list counts as blank, just like a list of empty
  // lines.
  const remove = (key: number) => setLines((all) => all?.filter((line) => line.key !== key) ?? null);
  // Locks the buttons but not the fields, so typing can go on during a save; that is why the save
  // compares what it sent with what stands now.
  const isBusy = save.isPending || read.isPending;
  const field = (
    line: PlanLine,
    name: 'title' | 'time' | 'amount' | 'swaps',
    label: string,
    placeholder: string,
    maxLength: number,
  ) => (
    <RowInput
      aria-label={label}
      placeholder={placeholder}
      value={line[name]}
      onChangeText={(text) => edit(line.key, { [name]: text })}
      maxLength={maxLength}
    />
  );
  const removal = (line: PlanLine) => (
    <FieldAction icon={null} title={words.remove} onPress={() => remove(line.key)} />
  );
  return (
    <ManagePage
      communityId={communityId}
      title={isDiet ? words.diet : words.routine}
      subtitle={communityName}
      footer={
        <ActionBar>
          <Button
            title={words.publish}
            loading={save.isPending && save.variables === 'publish'}
            disabled={isBusy || !lines}
            onPress={() => submit('publish')}
          />
          <Button
            variant="secondary"
            title={words.save}
            loading={save.isPending && save.variables === 'stay'}
            disabled={isBusy || !lines}
            onPress={() => submit('stay')}
          />
        </ActionBar>
      }
    >
      <Stack>
        <FormCard>
          <FormRow label={words.name} error={wasTried && !title.trim() && programs.form.nameMissing}>
            <RowInput aria-label={words.name} value={title} onChangeText={setTitle} maxLength={100} />
          </FormRow>
          <FormRow label={words.length}>
            <ToolChips
              variant="radio"
              options={LENGTHS.map((length) => ({ key: String(length), label: programs.days(length) }))}
              isOn={(key) => Number(key) === days}
              onPick={(key) => {
                setDays(Number(key));
                // With the same lines for all days, going from 7 to 14 adds days that have none
                // yet. Forgetting savedLines makes the next save write them again.
                if (everyDay) setSavedLines(undefined);
              }}
            />
          </FormRow>
          {isDiet ? (
            <FormRow label={programs.form.checkins}>
              <ToolChips
                variant="radio"
                options={WEEKDAYS.map((each) => ({ key: String(each), label: programs.weekdayShort[each]! }))}
                isOn={(key) => Number(key) === weekday}
                onPick={(key) => setWeekday(Number(key))}
              />
            </FormRow>
          ) : null}
          <FormRow
            label={words.everyDay}
            trailing={
              <Toggle
                value={everyDay}
                onValueChange={(on) => {
                  setEveryDay(on);
                  // The lines may be the same, but the days they go to are not, so they have to be
                  // sent again.
                  setSavedLines(undefined);
                }}
                accessibilityLabel={words.everyDay}
              />
            }
          />
        </FormCard>
        <SellCard {...{ communityId, sells, price, wasTried }} onSells={setSells} onPrice={setPrice} />
        {everyDay ? null : (
          <ButtonRow>
            <Button
              variant="secondary"
              title={programs.day.before}
              disabled={day === 1 || isBusy}
              onPress={() => turnTo(day - 1)}
            />
            <Button
              variant="secondary"
              title={programs.day.next}
              disabled={day >= days || isBusy}
              onPress={() => turnTo(day + 1)}
            />
          </ButtonRow>
        )}
        {everyDay ? null : <SectionLabel text={words.day(day)} />}
        {lines ? null : read.isPending ? (
          <SkeletonList variant="row" count={3} />
        ) : (
          <EmptyState
            icon="alert-circle"
            title={words.readFailed}
            action={common.retry}
            onAction={() => read.mutate({ id: programId ?? '', day })}
          />
        )}
        {lines && isDiet
          ? lines.map((line, at) => (
              <FormCard key={line.key} title={words.mealN(at + 1)} titleAction={removal(line)}>
                <FormRow label={words.dish}>{field(line, 'title', words.dish, words.dishPh, 120)}</FormRow>
                <FormPair>
                  <FormRow optional label={words.time}>
                    {field(line, 'time', words.time, words.timePh, 20)}
                  </FormRow>
                  <FormRow optional label={words.amount}>
                    {field(line, 'amount', words.amount, words.amountPh, 40)}
                  </FormRow>
                </FormPair>
                <SwapsField value={line.swaps} onChange={(swaps) => edit(line.key, { swaps })} />
              </FormCard>
            ))
          : null}
        {lines
          ? parts.map((part) => (
              <Stack key={part ?? 'meals'}>
                {part ? <SectionLabel text={part} /> : null}
                {isDiet ? null : (
                  <FormCard>
                    {lines
                      .filter((line) => (line.part ?? parts[0]) === part)
                      .flatMap((line, at) => [
                        <FormRow
                          key={line.key}
                          label={words.stepField(at + 1, words.product)}
                          labelAction={removal(line)}
                        >
                          {field(line, 'title', words.stepField(at + 1, words.product), words.productPh, 120)}
                        </FormRow>,
                        <FormRow
                          key={`${line.key} amount`}
                          optional
                          label={words.stepField(at + 1, words.howMuch)}
                        >
                          {field(line, 'amount', words.stepField(at + 1, words.howMuch), words.howMuchPh, 40)}
                        </FormRow>,
                      ])}
                  </FormCard>
                )}
                <Button
                  variant="secondary"
                  kitIcon="plus"
                  title={words.add}
                  onPress={() => setLines((all) => [...(all ?? []), newLine(part)])}
                />
              </Stack>
            ))
          : null}
      </Stack>
      {unfinished ? (
        <ReleaseSheet
          open
          program={unfinished}
          isBusy={release.isPending}
          onClose={() => setUnfinished(null)}
          onRelease={() => release.mutate(unfinished.id)}
        />
      ) : null}
    </ManagePage>
  );
}

/** False where days are empty. Those of a routine do not hold the others back. */
async function publish(ids: ProgramIds, isRoutine: boolean) {
  try {
    await changeProgram(ids, { publish: true });
  } catch (error) {
    // Just this one refusal is dealt with here; all others go on to the caller, where a seller who
    // is not verified is asked to verify.
    if (!(error instanceof ApiError) || error.code !== 'program.days_empty') throw error;
    if (!isRoutine) return false;
    // For a routine the empty days are accepted without a question, by the same call that the
    // sheet makes for a diet.
    await changeProgram(ids, { release: true });
  }
  return true;
}
