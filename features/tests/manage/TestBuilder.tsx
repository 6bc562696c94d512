/*
 * Shows one form that both makes a test and changes an existing one. What is typed lives in
 * `text`, while `opened` holds the state last saved, so the two together tell what was changed
 * here. The save buttons go through submit, which stops at a problem and otherwise runs the one
 * mutation; that patches where an id is known and creates where none is. On success the text that
 * was sent becomes the new base, the tests queries go stale, and the `after` value decides which
 * page or message follows.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';

import type { Test, TestDetail } from '@/contract/tests';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { inIndia } from '@/core/format/inIndia';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { groupsQuery } from '@/core/queries/groups';
import { seriesQuery, testDetailQuery, testsKey, testsQuery } from '@/core/queries/tests';
import { changedFields } from '@/core/writes/onTopOf';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { says } from '@/core/writes/says';
import { useMutation } from '@/core/writes/useMutation';
import { withoutNulls } from '@/core/writes/withoutNulls';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { createOnce } from '@/features/selling/createOnce';
import { DetailsField } from '@/features/studio/details/DetailsField';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure, showDraftSaved } from '@/features/studio/saveNotes';
import { WhatsOnSwitch } from '@/features/studio/WhatsOnSwitch';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Toggle } from '@/kit/choices/Toggle';
import { showToast } from '@/kit/dialogs/showToast';
import { ClearAction } from '@/kit/fields/ClearAction';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FormCard } from '@/kit/fields/FormCard';
import { FormPair } from '@/kit/fields/FormPair';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { MoreOptions } from '@/kit/forms/MoreOptions';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { PickRow } from '@/kit/rows/PickRow';
import { toHref } from '@/shell/toHref';

import { soonLabel } from '../frame/testLabels';
import { useTestsCtx } from '../frame/useTestsCtx';
import { bodyOfTest, problemOf, type TestText, textOfTest } from './testForm';

/**
 * What a save is to lead to. 'stay' remains on the form, 'questions' and 'import' go on to the
 * questions page, and 'publish' flips the published state, so it serves for taking a test back as
 * well.
 */
type After = 'stay' | 'questions' | 'import' | 'publish';

interface TestBuilderProps {
  /**
   * Null while a test is being made. The first save then creates it, and `madeId` supplies its id
   * from there on.
   */
  existing: TestDetail | null;
  /**
   * Sent when a test is created, and part of the key its unsaved text is kept under. For an
   * existing test its own kind counts instead.
   */
  kind: Test['kind'];
  /**
   * The series a new test starts in, or null for none.
   */
  series: string | null;
  /** Above the form. */
  head?: ReactNode;
}

/**
 * A key in the series list that is no series id: picking it opens the page for a new series and
 * leaves the form's value as it was.
 */
const NEW_SERIES = 'new';
/**
 * `as const` keeps these as literals, so each can index `words.shown` and be set as `showAnswers`.
 * Their order is the order in the picker.
 */
const SHOWN = ['after_submit', 'after_close', 'never'] as const;

/**
 * Takes the same three texts from the server's test and from the form, so that othersFirst is
 * given like for like.
 */
const textsOf = ({
  title,
  instructions,
  details,
}: Pick<TestDetail, 'title' | 'instructions' | 'details'>) => ({
  title,
  instructions,
  details,
});

/** Makes a test, or changes what it is set to. */
export function TestBuilder({ existing, kind, series, head }: TestBuilderProps) {
  const router = useRouter();
  const client = useQueryClient();
  const { communityId, communityName, niche } = useTestsCtx();
  const locale = useLocale();
  const strings = useStrings();
  const { tests, forms, formsLayout, common } = strings;
  const words = tests.making;
  const [opensLabel, closesLabel] = [inIndia(words.opens, strings), inIndia(words.closes, strings)];
  const groups = useQuery(groupsQuery(communityId)).data ?? [];
  // Whoever has bought a series takes it, and writes none of it.
  const allSeries = (useQuery(seriesQuery(communityId)).data ?? []).filter(({ asTaker }) => !asTaker);
  // The base that patch compares with; it moves only when a save succeeds. The initialiser runs on
  // the first render alone, so a newly fetched `existing` does not overwrite what is being typed.
  const [opened, setOpened] = useState(() => textOfTest(existing, niche, series));
  const [text, setText] = useState(opened);
  // Set when a new test was saved and the form stays open. The next save then patches that test
  // and does not make a second one.
  const [madeId, setMadeId] = useState<string | null>(null);
  // Row errors wait for the first try to save, so a form just opened does not start out red.
  const [wasTried, setTried] = useState(false);
  // Made in the initialiser so that each try to save meets the same instance across renders. With
  // staleTime 0, fetchQuery asks the server for the list where it might else answer from the
  // cache.
  const [once] = useState(() =>
    createOnce(async () => client.fetchQuery({ ...testsQuery(communityId), staleTime: 0 })),
  );
  const [othersFirst] = useState(() => createOthersFirst());
  // Merges into the latest state and not into the text of this render, so two changes in quick
  // succession both stay.
  const set = (change: Partial<TestText>) => setText((now) => ({ ...now, ...change }));
  const problem = problemOf(text);
  // Keeping a draft on leaving is offered only for a new test without a problem, because keepDraft
  // saves straight away and does not pass the check in submit.
  const guard = useLeaveGuard(text, { onSaveDraft: existing || problem ? undefined : keepDraft });
  // The key keeps unfinished tests of different communities, kinds and series apart. A null series
  // joins as nothing, so community c1 and a daily quiz give "test.c1.daily_quiz.".
  useKeptForm(existing || madeId ? undefined : ['test', communityId, kind, series].join('.'), text, set);
  const id = existing?.id ?? madeId;
  const isOut = Boolean(existing?.publishedAt);
  // Whoever submits first would see the answers while the test is still open to others. This only
  // adds a hint under the picker and does not stop the save; a daily quiz gets no such hint.
  const isEarly =
    (existing?.kind ?? kind) !== 'daily_quiz' && text.closesAt !== '' && text.showAnswers === 'after_submit';

  // `published` goes along only when an existing test is saved with 'publish', and it is the
  // opposite of what `existing` shows: no publishedAt sends true, a date sends false. In the other
  // cases the spread adds no key, so the published state is left alone.
  const patch = (testId: string, body: Parameters<typeof bodyOfTest>[0], after: After) =>
    answerOf(
      api.PATCH('/v1/communities/{communityId}/tests/{testId}', {
        params: { path: { communityId, testId } },
        body: {
          // Only what was changed here: a colleague may have changed the rest.
          ...changedFields({ opened: bodyOfTest(opened), typed: bodyOfTest(body) }),
          ...(existing && after === 'publish' && { published: !existing.publishedAt }),
        },
      }),
    );
  // Takes `after` as its variable, which lets `saving` find the button that was pressed. It
  // returns the text it sent beside the test, since more may have been typed before the answer
  // arrives.
  const save = useMutation({
    async mutationFn(after: After) {
      if (existing) {
        // Read past the cache, so that the comparison sees what a colleague saved a moment ago.
        // This has to come before the patch: if the read fails, the save ends with nothing
        // written.
        const now = await client.fetchQuery({ ...testDetailQuery(communityId, existing.id), staleTime: 0 });
        othersFirst(textsOf(now), { opened: textsOf(opened), typed: textsOf(text) });
      }
      // A test made earlier on this form takes this way too, since `id` falls back to `madeId`.
      if (id) return { test: await patch(id, text, after), sent: text };
      const body = bodyOfTest(text);
      const test = await once({
        // A new test is created unpublished; this form offers publishing only for an existing one.
        // `details` is written again after withoutNulls, so it goes out just as bodyOfTest gave
        // it.
        create: () =>
          answerOf(
            api.POST('/v1/communities/{communityId}/tests', {
              params: { path: { communityId } },
              body: { ...withoutNulls(body), details: body.details, kind, publish: false },
            }),
          ),
        // Kind, title, group and duration are what a test is recognised by. Times and marks are
        // not among them, so a test that differs only there still counts as this one.
        isIt: (made) =>
          says(made, { kind, title: body.title, groupId: body.groupId, durationS: body.durationS }),
        // Sends the whole body and no difference, because `opened` holds the form's starting
        // values here and not what the server has for that test.
        change: (made) =>
          answerOf(
            api.PATCH('/v1/communities/{communityId}/tests/{testId}', {
              params: { path: { communityId, testId: made.id } },
              body,
            }),
          ),
      });
      return { test, sent: text };
    },
    onSuccess({ test, sent }, after) {
      const page = `/community/${communityId}/tests/${test.id}`;
      // Not awaited, so the next page or the toast does not wait for the lists to be read again.
      void client.invalidateQueries({ queryKey: testsKey(communityId) });
      // Has to be `sent` and not `text`: otherwise letters typed during the save would count as
      // saved, and the next patch would leave them out.
      setOpened(sent);
      if (after === 'questions' || after === 'import') {
        guard.release();
        // Puts the test's manage page in place of the form before the questions page is pushed, so
        // that going back leads there and not to a form for a new test.
        if (!existing) router.replace(toHref(`${page}/manage`));
        return router.push(toHref(`${page}/questions${after === 'import' ? '?mode=import' : ''}`));
      }
      // What was typed meanwhile is still to be saved.
      guard.rebase(sent);
      // The wording follows the server's answer, as `existing` may still show the state from
      // before the press. An upcoming test names its opening time, a closed one says so, and after
      // 'publish' a missing publishedAt means that the test was taken back.
      const opens = test.state === 'upcoming' ? test.opensAt : null;
      const isOutNow = test.state === 'closed' ? words.isOutClosed : words.isOut;
      const out = opens ? tests.opensOn(soonLabel(opens, locale)) : isOutNow;
      const said = after !== 'publish' ? words.saved : test.publishedAt ? out : words.isIn;
      if (existing) return showToast(said, { icon: 'check', tone: 'done' });
      setMadeId(test.id);
      return showDraftSaved(forms, () => router.push(toHref(`${page}/manage`)));
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  // A function declaration, because useLeaveGuard above already refers to it; a const would not be
  // set at that point. It returns the promise of mutateAsync, which also rejects when the save
  // fails.
  function keepDraft() {
    return save.mutateAsync('stay');
  }
  // Marks the form as tried even when it is in order, so a mistake made later shows in its row at
  // once. With a problem nothing is sent and a toast names it.
  function submit(after: After) {
    setTried(true);
    if (!problem) save.mutate(after);
    else showToast(words.problems[problem], { icon: 'info' });
  }
  const askToTakeBack = () =>
    confirmAction({
      title: words.unpublishAsk,
      message: words.unpublishBody,
      confirmLabel: words.unpublish,
      cancelLabel: common.cancel,
      // The same 'publish' works in both directions: this question is asked only for a test that
      // is out, so patch sends `published: false`.
      onConfirm: () => submit('publish'),
    });
  // `isPending` is true for the whole form. Comparing the variable puts the spinner on the pressed
  // button alone.
  const saving = (after: After) => save.isPending && save.variables === after;
  const toggle = (name: 'shuffle' | 'rankAfterClose' | 'inGroup', label: string, meta?: string) => (
    <FormRow
      label={label}
      value={meta}
      trailing={
        <Toggle value={text[name]} onValueChange={(on) => set({ [name]: on })} accessibilityLabel={label} />
      }
    />
  );
  // Called as a function and not rendered as a component: defined in here, a component would be a
  // new type on each render, and its input would lose focus at every letter. The value stays the
  // text that was typed, and problemOf judges it, so "half" for the minutes is a problem.
  const number = (name: 'minutes' | 'right' | 'wrong', label: string) => (
    <FormRow label={label}>
      <RowInput
        aria-label={label}
        keyboardType="decimal-pad"
        value={text[name]}
        onChangeText={(typed) => set({ [name]: typed })}
        maxLength={7}
      />
    </FormRow>
  );
  // The empty key stands for null in both pickers: `?? ''` turns a missing id into it, and `key ||
  // null` turns it back.
  const none = { key: '', label: words.none };
  return (
    <ManagePage
      communityId={communityId}
      title={existing ? existing.title : words.newTitle}
      subtitle={communityName}
      footer={
        <ActionBar>
          <ButtonRow>
            <Button
              variant="secondary"
              title={words.save}
              loading={saving('stay')}
              disabled={!guard.dirty || save.isPending}
              onPress={() => submit('stay')}
            />
            {existing ? (
              <Button
                title={isOut ? words.unpublish : words.publish}
                loading={saving('publish')}
                disabled={save.isPending}
                whyNot={!isOut && existing.questionCount === 0 && words.noQuestionsBody}
                onPress={isOut ? askToTakeBack : () => submit('publish')}
              />
            ) : (
              <Button
                title={words.toQuestions}
                loading={saving('questions')}
                disabled={save.isPending}
                onPress={() => submit('questions')}
              />
            )}
          </ButtonRow>
        </ActionBar>
      }
    >
      <Stack>
        {head}
        <FormCard>
          <FormRow label={words.title} error={wasTried && problem === 'title' && words.problems.title}>
            <RowInput
              aria-label={words.title}
              placeholder={words.titlePh}
              value={text.title}
              onChangeText={(title) => set({ title })}
              maxLength={140}
            />
          </FormRow>
          {number('minutes', words.minutes)}
          <FormPair>
            {number('right', words.rightMarks)}
            {number('wrong', words.wrongMarks)}
          </FormPair>
        </FormCard>
        <FormCard>
          <FormRow
            optional
            label={opensLabel}
            labelAction={<ClearAction value={text.opensAt} onClear={() => set({ opensAt: '' })} />}
          >
            <DateTimeField
              bare
              label={opensLabel}
              value={text.opensAt}
              onChange={(opensAt) => set({ opensAt })}
            />
          </FormRow>
          <FormRow
            optional
            label={closesLabel}
            labelAction={<ClearAction value={text.closesAt} onClear={() => set({ closesAt: '' })} />}
            error={wasTried && (problem === 'times' || problem === 'noEnd') && words.problems[problem]}
          >
            <DateTimeField
              bare
              label={closesLabel}
              opensAt="23:59"
              value={text.closesAt}
              onChange={(closesAt) => set({ closesAt })}
            />
          </FormRow>
          <PickRow
            label={words.showAnswers}
            value={text.showAnswers}
            options={SHOWN.map((key) => ({ key, label: words.shown[key] }))}
            onPick={(showAnswers) => set({ showAnswers })}
            hint={isEarly ? words.shownEarly : undefined}
          />
        </FormCard>
        <FormCard>
          {toggle('inGroup', words.inGroup)}
          {text.inGroup ? (
            <PickRow
              label={words.group}
              value={text.groupId ?? ''}
              options={[
                none,
                ...groups.flatMap(({ id: key, name, archivedAt }) =>
                  archivedAt ? [] : [{ key, label: name }],
                ),
              ]}
              onPick={(key) => set({ groupId: key || null })}
            />
          ) : (
            <PickRow
              label={tests.series}
              value={text.seriesProductId ?? ''}
              options={[
                none,
                ...allSeries.map(({ productId: key, name }) => ({ key, label: name })),
                { key: NEW_SERIES, label: tests.newSeries },
              ]}
              onPick={(key) =>
                key === NEW_SERIES
                  ? router.push(toHref(`/community/${communityId}/tests/series/new`))
                  : set({ seriesProductId: key || null })
              }
              hint={text.seriesProductId ? undefined : words.freeAlone}
            />
          )}
        </FormCard>
        <MoreOptions title={formsLayout.moreOptions}>
          {toggle('rankAfterClose', words.rankAfterClose)}
          {toggle('shuffle', words.shuffle)}
          <FormRow optional label={words.instructions}>
            <RowInput
              multiline
              aria-label={words.instructions}
              value={text.instructions}
              onChangeText={(instructions) => set({ instructions })}
              maxLength={2000}
            />
          </FormRow>
          <DetailsField
            communityId={communityId}
            kind="test"
            title={text.title}
            value={text.details}
            onChange={(details) => set({ details })}
          />
        </MoreOptions>
        {existing ? null : (
          <Button
            variant="quiet"
            kitIcon="file"
            title={words.fromFile}
            loading={saving('import')}
            disabled={save.isPending}
            onPress={() => submit('import')}
          />
        )}
        {existing ? <WhatsOnSwitch communityId={communityId} kind="test" id={existing.id} /> : null}
      </Stack>
    </ManagePage>
  );
}
