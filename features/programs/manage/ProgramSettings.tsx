/*
 * Edits the settings of a program in one form and sends the difference to what is stored. `opened`
 * keeps the values the form began with, `text` holds what is typed, and `settingsBody` turns both
 * into the shape that is saved. A save first reads the program afresh, passes the free texts to
 * `othersFirst`, then lets `settingsChange` work out the change from the fresh, the opened and the
 * typed values. After it, the leave guard is released before the page goes back. Making a
 * published program shorter asks first when members are enrolled.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ProgramDetail } from '@/contract/programs';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { manageProductsQuery } from '@/core/queries/market';
import { invalidatePrograms, programKeys, programQuery } from '@/core/queries/programReads';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { useMutation } from '@/core/writes/useMutation';
import { HeldPriceNote } from '@/features/selling/HeldPriceNote';
import { isUnverifiedError, useAskToVerify } from '@/features/selling/sellGate';
import { DetailsField } from '@/features/studio/details/DetailsField';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { WhatsOnSwitch } from '@/features/studio/WhatsOnSwitch';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { PickRow } from '@/kit/rows/PickRow';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { checkinMetricsFor, programKindsFor } from '@/shell/niche/nicheDefaults';
import { useCurrentNiche } from '@/shell/niche/useNicheExample';
import { usePaneBack } from '@/shell/usePaneBack';
import { useRouterHere } from '@/shell/useRouterHere';

import { metricKey, metricMeta } from '../checkins/metrics';
import { Pill } from '../frame/Pill';
import type { ProgramContext } from '../frame/useProgramContext';
import { useProgramKindLabel } from '../frame/wording';
import { WEEKDAYS } from './NewProgram';
import { changeProgram } from './programCalls';
import {
  type BlockRow,
  conditionFieldApplies,
  settingsBody,
  settingsChange,
  settingsOf,
  type SettingsText,
  typedWeeks,
} from './settingsForm';

interface ProgramSettingsProps {
  communityId: string;
  /**
   * May be replaced by a newer one while the form is open. The fields keep what was typed, but
   * `submit` and the price note read the current one.
   */
  program: ProgramDetail;
  context: ProgramContext;
}

/**
 * The free texts, where two people may have written different words. Only these are handed to
 * `othersFirst`; the other settings go through `settingsChange` alone.
 */
const textsOf = ({ title, description, details }: SettingsText) => ({ title, description, details });

/** Everything about a program but its days. */
export function ProgramSettings({ communityId, program, context }: ProgramSettingsProps) {
  const { c } = useTheme();
  const router = useRouterHere();
  const back = usePaneBack();
  const client = useQueryClient();
  const niche = useCurrentNiche();
  const kindOf = useProgramKindLabel();
  const strings = useStrings();
  const askToVerify = useAskToVerify(communityId);
  const { programs, forms, common } = strings;
  const words = programs.settings;
  // Until the products have arrived, the picker offers just the entry for no product.
  const products = useQuery(manageProductsQuery(communityId)).data?.products ?? [];
  // Set on the first render and kept, even when a refetch passes in a newer `program`. It is the
  // base of every comparison here: if it moved along, a value that someone else changed would look
  // as if it had been changed in this form.
  const [opened] = useState(() => settingsOf(program));
  const [text, setText] = useState(opened);
  // Kept apart from `text` until it is added, so a half-typed name does not appear among the
  // pills.
  const [own, setOwn] = useState('');
  // A measurement of their own counts as it is typed: whoever saves has not always pressed "Add".
  const ownKey = metricKey(own);
  // A key that is already chosen is not new, so the list cannot get it twice.
  const isNew = ownKey && !text.checkinMetrics.includes(ownKey);
  // What a save would store now. With `a` and `b` chosen and an own entry whose key is `c`, this
  // holds `a`, `b`, `c`, while `text` still has two. The guard and the body both use it, so the
  // entry alone already makes the form dirty.
  const whole = isNew ? { ...text, checkinMetrics: [...text.checkinMetrics, ownKey] } : text;
  // Made once for the life of the form: every try to save calls the same function, and a render
  // does not replace it.
  const [othersFirst] = useState(() => createOthersFirst());
  // Compared as it would be stored: a space at an end is no change.
  const guard = useLeaveGuard([settingsBody({ ...whole, blocks: [] }), text.blocks]);
  // Works on the latest state, so two calls before the next render both count. Lists passed in are
  // still built from the `text` of the current render.
  const set = (change: Partial<SettingsText>) => setText((now) => ({ ...now, ...change }));
  // Missing while the weeks cannot be read, which `whyNot` reports. That is why the guard above
  // gets a body without blocks and the raw rows beside it: a half-typed week neither hides other
  // changes nor goes unnoticed itself.
  const body = settingsBody(whole);
  // Without a body this is true as well, whatever the price says, so `whyNot` has to look at the
  // body first. An amount of 0 counts as no price.
  const noPrice = text.sellsAlone && !(body?.sellPricePaise ?? 0);
  // One reason at a time, in this order: the name, the weeks, the price. Null means that nothing
  // stands in the way of a save.
  const whyNot = !text.title.trim()
    ? programs.form.nameMissing
    : !body
      ? words.weeksWrong
      : noPrice
        ? programs.form.priceMissing
        : null;
  const save = useMutation({
    async mutationFn() {
      // `staleTime: 0` comes after the spread, so it wins over the query's own setting and a
      // cached copy is not good enough. The change has to be worked out against what is stored at
      // this moment.
      const now = await client.fetchQuery({ ...programQuery(communityId, program.id), staleTime: 0 });
      // Has to run before the change is sent: if it throws, the mutation fails here and nothing is
      // written.
      othersFirst(textsOf(settingsOf(now)), { opened: textsOf(opened), typed: textsOf(text) });
      // Takes three sides: what is stored now, what the form began with and what it says. `body!`
      // relies on the save button not submitting while `whyNot` holds a reason.
      const change = settingsChange(now, { opened: settingsBody(opened) ?? {}, typed: body! });
      return changeProgram({ communityId, programId: program.id }, change);
    },
    onSuccess(saved) {
      // Goes before the navigation below. The form still differs from what it was opened with, and
      // the guard would go on treating that as unsaved.
      guard.release();
      client.setQueryData(programKeys.detail(communityId, program.id), saved);
      void invalidatePrograms(client, communityId);
      showToast(words.saved, { icon: 'check', tone: 'done' });
      // There may be no page to go back to, for instance when this one was opened directly; then
      // the pane decides where to go.
      if (router.canGoBack()) router.back();
      else back();
    },
    // Also receives what the fresh read and `othersFirst` throw, not only a refusal of the save
    // itself.
    onError: (error) => (isUnverifiedError(error) ? askToVerify() : reportSaveFailure(error, forms)),
  });
  // Called by the save button. Either saves at once or leaves the save to the confirmation.
  function submit() {
    const { publishedAt, enrolledCount, days } = program;
    // The length must have been changed in this form and lie below the current one. If a form
    // opened at 28 days and the program has 42 by now, an untouched 28 asks nothing, as it is no
    // change made here.
    const isShorter = text.days !== opened.days && text.days < days;
    // A draft, or a program that nobody is enrolled in, has no member who could lose days.
    if (!isShorter || !publishedAt || enrolledCount === 0) return save.mutate();
    // The message names the days that go: from 28 to 14 days with 3 enrolled, it gets 3, 15 and
    // 28.
    return confirmAction({
      title: words.shorterTitle(text.days),
      message: words.shorterBody(enrolledCount, text.days + 1, days, Boolean(program.pricePaise)),
      confirmLabel: words.shorter,
      cancelLabel: common.cancel,
      onConfirm: () => save.mutate(),
    });
  }
  // The niche's own metrics come first, then the chosen ones. A chosen metric that the niche does
  // not list keeps its pill this way and can still be turned off; the set drops those that are in
  // both.
  const metrics = [...new Set<string>([...checkinMetricsFor(niche), ...text.checkinMetrics])];
  // Builds a new list each time. `text` begins as the same object as `opened`, so changing the
  // list in place would change the base, too, and the edit would not be seen.
  const toggleMetric = (key: string) =>
    set({
      checkinMetrics: text.checkinMetrics.includes(key)
        ? text.checkinMetrics.filter((each) => each !== key)
        : [...text.checkinMetrics, key],
    });
  const addOwn = () => {
    const key = metricKey(own);
    // The keyboard can submit the field while the button is disabled, so an entry without a key is
    // caught here again.
    if (!key) return;
    // `toggleMetric` would turn off a metric that is already chosen. Typing its name again
    // therefore only empties the field.
    if (!text.checkinMetrics.includes(key)) toggleMetric(key);
    setOwn('');
  };
  // Rows have no id and are addressed by their place, so `at` must come from the same render as
  // `text.blocks`. The other rows are passed on untouched.
  const editBlock = (at: number, change: Partial<BlockRow>) =>
    set({ blocks: text.blocks.map((row, place) => (place === at ? { ...row, ...change } : row)) });
  // Given the kind the form opened with, not the one picked since, so a pick does not change which
  // kinds are on offer.
  const kinds = programKindsFor(niche, opened.kind);
  const isOut = program.publishedAt !== null;
  return (
    <ManagePage
      communityId={communityId}
      title={words.title}
      subtitle={context.communityName}
      footer={
        <ActionBar>
          <Button
            title={words.save}
            loading={save.isPending}
            disabled={!guard.dirty}
            whyNot={whyNot}
            onPress={submit}
          />
        </ActionBar>
      }
    >
      <Stack>
        <FormCard>
          <FormRow label={programs.form.name}>
            <RowInput
              aria-label={programs.form.name}
              value={text.title}
              onChangeText={(title) => set({ title })}
              maxLength={100}
            />
          </FormRow>
          <FormRow optional label={words.description}>
            <RowInput
              aria-label={words.description}
              value={text.description}
              onChangeText={(description) => set({ description })}
              maxLength={300}
            />
          </FormRow>
          <DetailsField
            communityId={communityId}
            kind="program"
            title={text.title}
            value={text.details}
            onChange={(details) => set({ details })}
          />
          {kinds.length > 1 ? (
            <FormRow label={programs.form.kind}>
              <ToolChips
                variant="radio"
                options={kinds.map((key) => ({ key, label: kindOf(key) }))}
                isOn={(key) => key === text.kind}
                onPick={(kind) => set({ kind })}
              />
            </FormRow>
          ) : null}
          <FormRow label={programs.form.length}>
            <ToolChips
              variant="radio"
              options={[...new Set([7, 14, 21, 28, 42, 56, 84, opened.days])]
                .toSorted((a, b) => a - b)
                .map((days) => ({ key: String(days), label: programs.days(days) }))}
              isOn={(key) => Number(key) === text.days}
              onPick={(key) => set({ days: Number(key) })}
            />
          </FormRow>
          {conditionFieldApplies(text.kind, niche, text.condition) ? (
            <FormRow optional label={words.condition}>
              <RowInput
                aria-label={words.condition}
                placeholder={words.conditionPh}
                value={text.condition}
                onChangeText={(condition) => set({ condition })}
                maxLength={80}
              />
            </FormRow>
          ) : null}
        </FormCard>
        <FormCard>
          <SwitchFormRow
            label={words.alone}
            value={words.aloneMeta}
            on={text.sellsAlone}
            onToggle={(sellsAlone) => set({ sellsAlone })}
          />
          {text.sellsAlone ? (
            <FormRow label={programs.form.price}>
              <MoneyInput
                aria-label={programs.form.price}
                value={text.price}
                onChangeText={(price) => set({ price })}
              />
            </FormRow>
          ) : (
            <PickRow
              label={words.product}
              value={text.productId ?? ''}
              options={[
                { key: '', label: words.soldNowhere },
                ...products.map(({ id, name }) => ({ key: id, label: name })),
              ]}
              onPick={(key) => set({ productId: key || null })}
            />
          )}
          {text.sellsAlone ? (
            <HeldPriceNote
              noDrafts={isOut}
              communityId={communityId}
              status={isOut && program.sellPricePaise ? 'open' : null}
            />
          ) : null}
        </FormCard>
        <FormCard>
          <FormRow label={programs.form.checkins}>
            <ToolChips
              variant="radio"
              options={[
                { key: '', label: words.off },
                ...WEEKDAYS.map((day) => ({ key: String(day), label: programs.weekdayShort[day]! })),
              ]}
              isOn={(key) => (key === '' ? null : Number(key)) === text.checkinWeekday}
              onPick={(key) => set({ checkinWeekday: key === '' ? null : Number(key) })}
            />
          </FormRow>
          <SwitchFormRow
            label={words.monday}
            on={text.mondayStart}
            onToggle={(mondayStart) => set({ mondayStart })}
          />
        </FormCard>
        <SectionLabel text={programs.fieldMetrics} />
        {metrics.length > 0 ? (
          <View style={styles.pills}>
            {metrics.map((key) => (
              <Pill
                key={key}
                label={metricMeta(key, strings).label}
                on={text.checkinMetrics.includes(key)}
                onPress={() => toggleMetric(key)}
              />
            ))}
          </View>
        ) : (
          <Text style={[typeStyle('meta'), { color: c.meta }]}>{programs.noMetrics}</Text>
        )}
        {text.checkinWeekday === null ? null : (
          <FormCard>
            <FormRow
              label={programs.metricOwn}
              trailing={
                <Button
                  variant="mini"
                  accent
                  title={programs.metricAdd}
                  disabled={!metricKey(own)}
                  onPress={addOwn}
                />
              }
            >
              <RowInput
                aria-label={programs.metricOwn}
                placeholder={programs.metricOwnPh}
                value={own}
                onChangeText={setOwn}
                onSubmitEditing={addOwn}
                maxLength={30}
              />
            </FormRow>
          </FormCard>
        )}
        <SectionLabel text={programs.weeksSection} sub={programs.weeksPurpose} />
        {text.blocks.map((row, at) => (
          <FormCard key={at}>
            <FormRow
              label={programs.weeksField}
              labelAction={
                <FieldAction
                  icon={null}
                  title={programs.removeWeeks}
                  onPress={() => set({ blocks: text.blocks.filter((_, place) => place !== at) })}
                />
              }
            >
              <RowInput
                aria-label={programs.weeksField}
                placeholder={programs.weeksFieldPh}
                value={row.weeks}
                onChangeText={(weeks) => editBlock(at, { weeks: typedWeeks(weeks) })}
                maxLength={5}
              />
            </FormRow>
            <FormRow label={programs.weekTitleField}>
              <RowInput
                aria-label={programs.weekTitleField}
                placeholder={programs.weekTitlePh}
                value={row.title}
                onChangeText={(title) => editBlock(at, { title })}
                maxLength={60}
              />
            </FormRow>
            <FormRow optional label={programs.weekNoteField}>
              <RowInput
                aria-label={programs.weekNoteField}
                placeholder={programs.weekNotePh}
                value={row.note}
                onChangeText={(note) => editBlock(at, { note })}
                maxLength={120}
              />
            </FormRow>
          </FormCard>
        ))}
        <Button
          variant="secondary"
          kitIcon="plus"
          title={words.addWeeks}
          onPress={() => set({ blocks: [...text.blocks, { weeks: '', title: '', note: '' }] })}
        />
        <SectionLabel text={words.pattern} sub={words.patternMeta} />
        <FormCard>
          {text.pattern.map((word, at) => {
            // `pattern` runs in the order of `WEEKDAYS`: its first word belongs to the first day
            // listed there. It must not be longer than that list, or the lookup finds no day. The
            // label is also the row's key and has to differ from day to day.
            const label = programs.weekdayShort[WEEKDAYS[at]!]!;
            return (
              <FormRow key={label} label={label}>
                <RowInput
                  aria-label={label}
                  value={word}
                  onChangeText={(typed) => set({ pattern: text.pattern.with(at, typed) })}
                  maxLength={20}
                />
              </FormRow>
            );
          })}
        </FormCard>
        <WhatsOnSwitch communityId={communityId} kind="program" id={program.id} />
      </Stack>
    </ManagePage>
  );
}

const styles = StyleSheet.create({ pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
