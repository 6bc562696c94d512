/*
 * Runs a form in two steps that makes a test series and then puts the picked tests in it. Step one
 * takes the name, description and price, step two the tests; NewSeries holds the state of both, so
 * going back from step two loses nothing. Saving a draft and publishing share one mutation, told
 * apart by a boolean. It gets the series through `once`, adds the tests to its product, and on
 * success releases the leave guard before it replaces the page with that of the series.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { toPaise } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { seriesQuery, testsKey, testsQuery } from '@/core/queries/tests';
import { useMutation } from '@/core/writes/useMutation';
import { HeldPriceNote } from '@/features/selling/HeldPriceNote';
import { createOnce } from '@/features/selling/createOnce';
import { isUnverifiedError, useAskToVerify } from '@/features/selling/sellGate';
import { showPublished } from '@/features/share/published/showPublished';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure, showDraftSaved } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';
import { useRouterHere } from '@/shell/useRouterHere';

import { useTestsCtx } from '../frame/useTestsCtx';
import { StepBar } from './bars';
import { canJoinSeries } from './canJoinSeries';
import { TestPicks } from './TestPicks';
import { useAddTests } from './useAddTests';

/** Begins a series: what it is, then its first tests. */
export function NewSeries() {
  const router = useRouterHere();
  const client = useQueryClient();
  const { c } = useTheme();
  const { communityId } = useTestsCtx();
  const { tests, forms, common } = useStrings();
  const askToVerify = useAskToVerify(communityId);
  const words = tests.making;
  // Counts from 1, so the label of a step is read at `step - 1`.
  const [step, setStep] = useState(1);
  const [name, setName] = useState('');
  const [price, setPrice] = useState('');
  const [about, setAbout] = useState('');
  const [isFree, setFree] = useState(false);
  const [picked, setPicked] = useState<string[]>([]);
  // Empty until the tests have loaded; after that, the tests that `canJoinSeries` lets through.
  const free = (useQuery(testsQuery(communityId)).data ?? []).filter(canJoinSeries);
  const addTests = useAddTests(communityId);
  // Takes all that is typed, switched or picked. `step` is not in the list.
  const guard = useLeaveGuard([name, price, about, isFree, picked]);
  // What lists a series names it by its product.
  const [once] = useState(() =>
    createOnce(async () =>
      (await client.fetchQuery({ ...seriesQuery(communityId), staleTime: 0 })).map((series) => ({
        ...series,
        id: series.productId,
      })),
    ),
  );
  // The switch wins over the field: with "499" typed and then hidden by switching to free, the
  // price is still 0.
  const pricePaise = isFree ? 0 : toPaise(price);
  // The title is checked first, then the price. A paid series priced at 0 or not at all gives
  // `priceMissing`, while a free one passes with its 0. A name of spaces alone counts as empty.
  const whyNot = !name.trim() ? words.problems.title : pricePaise || isFree ? null : words.priceMissing;
  const create = useMutation({
    async mutationFn(asDraft: boolean) {
      const fields = { name: name.trim(), pricePaise: pricePaise ?? 0 };
      const description = about.trim();
      const status = asDraft ? ('draft' as const) : ('active' as const);
      // `once` is kept in state, so a second press after a failure meets the same instance as the
      // first. Its list is fetched with `staleTime: 0`, since a cached one could lack a series
      // made moments ago.
      const { productId } = await once({
        create: async () => {
          // An empty description spreads to nothing, which leaves its key out of the body.
          const made = await answerOf(
            api.POST('/v1/communities/{communityId}/test-series', {
              params: { path: { communityId } },
              body: { ...fields, publish: !asDraft, ...(description && { description }) },
            }),
          );
          // Gives a new series the same kind of `id` as the listed ones above: that of its
          // product.
          return { ...made, id: made.productId };
        },
        // Missing values are levelled before comparing: no price equals 0 and no description
        // equals ''. Status is left out, so a draft still matches when the next press publishes
        // it.
        isIt: (series) =>
          series.name === fields.name &&
          (series.pricePaise ?? 0) === fields.pricePaise &&
          (series.description ?? '') === description,
        // Its price and whether it is on sale stand on its product, which not everybody here may change.
        async change(series) {
          const { pricePaise: madeFor = 0, description: madeWith = '' } = series;
          const isSame =
            madeFor === fields.pricePaise && madeWith === description && series.status === status;
          // Nothing is sent for a series that already is as asked. One made as a draft and now
          // published differs in `status` alone, and that is enough for the PATCH.
          if (isSame) return series;
          await answerOf(
            api.PATCH('/v1/communities/{communityId}/market/manage/products/{productId}', {
              params: { path: { communityId, productId: series.productId } },
              body: { ...fields, description, status },
            }),
          );
          // The series goes back as it was before the PATCH; the caller takes only `productId`
          // from it, which the change does not touch.
          return series;
        },
      });
      // Needs the product id, so it comes after the series is there. If it throws, the series
      // stays made though the mutation fails, and the next press goes through `once` again.
      return { productId, isWhole: await addTests(productId, picked) };
    },
    // The guard is released first because `replace` below leaves a form that is filled in.
    onSuccess({ productId, isWhole }, asDraft) {
      guard.release();
      void client.invalidateQueries({ queryKey: testsKey(communityId) });
      // The warning takes the place of the draft note, but the page moves on in either case: the
      // series exists even if its tests were not all added.
      if (!isWhole) showToast(tests.notAdded, { tone: 'failed' });
      else if (asDraft) showDraftSaved(forms);
      router.replace(toHref(`/community/${communityId}/tests/series/${productId}`));
      if (!asDraft) showPublished({ slug: 'tests', id: productId });
    },
    // Neither branch clears the fields or changes the step, so the form can be sent again as it
    // stands.
    onError: (error) => (isUnverifiedError(error) ? askToVerify() : reportSaveFailure(error, forms)),
  });
  // Both buttons are disabled while either save runs, but only the pressed one shows loading:
  // `create.variables` holds the boolean that was given to `mutate`.
  const button = (asDraft: boolean) => ({
    loading: create.isPending && create.variables === asDraft,
    disabled: create.isPending,
    onPress: () => create.mutate(asDraft),
  });
  // Back on step two returns to step one; on step one it leaves the page. Step two shows the
  // trimmed name as its heading, the same text that is sent.
  return (
    <ManagePage
      communityId={communityId}
      title={tests.newSeries}
      top={
        <StepBar
          step={step}
          of={tests.seriesSteps.length}
          label={tests.seriesSteps[step - 1]!}
          backLabel={common.back}
          onBack={() => (step > 1 ? setStep(step - 1) : goBack(router))}
        />
      }
      footer={
        <ActionBar>
          {step === 1 ? (
            <Button title={tests.next} whyNot={whyNot} onPress={() => setStep(2)} />
          ) : (
            <ButtonRow>
              <Button variant="secondary" title={words.saveDraft} {...button(true)} />
              <Button title={words.publish} {...button(false)} />
            </ButtonRow>
          )}
        </ActionBar>
      }
    >
      <Text role="heading" style={[typeStyle('title'), { color: c.ink, marginBottom: 14 }]}>
        {step === 1 ? tests.newSeries : name.trim()}
      </Text>
      {step === 1 ? (
        <Stack>
          <FormCard>
            <FormRow label={words.title}>
              <RowInput
                aria-label={words.title}
                placeholder={words.seriesPh}
                value={name}
                onChangeText={setName}
                maxLength={120}
              />
            </FormRow>
            <FormRow optional label={words.about}>
              <RowInput
                multiline
                aria-label={words.about}
                value={about}
                onChangeText={setAbout}
                maxLength={2000}
              />
            </FormRow>
          </FormCard>
          <FormCard>
            <SwitchFormRow label={tests.free} on={isFree} onToggle={setFree} />
            {isFree ? null : (
              <FormRow label={tests.statPrice}>
                <MoneyInput aria-label={tests.statPrice} value={price} onChangeText={setPrice} />
              </FormRow>
            )}
            {isFree ? null : <HeldPriceNote communityId={communityId} />}
          </FormCard>
        </Stack>
      ) : (
        <TestPicks tests={free} picked={picked} onChange={setPicked} />
      )}
    </ManagePage>
  );
}
