/*
 * Composes a poll that compares products: a question and up to 4 options, typed by hand or taken
 * from the seller's picks. The options live in one list that the fields and chips edit by
 * position. Only on sending are rows without a name left out, labels trimmed and prices turned
 * into paise. `useNewComparison` posts the poll and updates the cached list, and `onDone` tells
 * the parent that the form is finished with.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';

import type { AffiliatePick, NewComparison } from '@/contract/picks';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { appendItem } from '@/core/cache/listEdits';
import { fromPaise, toPaise } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { manageComparisonsQuery, marketKey } from '@/core/queries/market';
import { sameValue } from '@/core/writes/sameValue';
import { useMutation } from '@/core/writes/useMutation';
import { createOnce } from '@/features/selling/createOnce';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { FirstRows } from '@/kit/list/FirstRows';

const MOST_OPTIONS = 4;
/**
 * One object stands for every empty row, so a row has to be replaced by a copy, as `change` does,
 * and not written to.
 */
const BLANK: { label: string; price: string; pickId: string | null } = { label: '', price: '', pickId: null };

function useNewComparison(communityId: string) {
  const client = useQueryClient();
  // With a `staleTime` of 0 the list is read from the server and not from the cache, so that it
  // can show a poll which an earlier try did create although its answer was lost.
  const [once] = useState(() =>
    createOnce(async () => client.fetchQuery({ ...manageComparisonsQuery(communityId), staleTime: 0 })),
  );
  return useMutation({
    mutationFn: (body: NewComparison) =>
      once({
        create: () =>
          answerOf(
            api.POST('/v1/communities/{communityId}/market/manage/comparisons', {
              params: { path: { communityId } },
              body,
            }),
          ),
        // Takes a listed poll for the one being posted when the question, the labels and the
        // prices agree, in the same order. The pick ids are not compared.
        isIt: ({ question, options }) =>
          question === body.question &&
          sameValue(
            options.map(({ label, pricePaise }) => [label, pricePaise]),
            body.options.map(({ label, pricePaise }) => [label, pricePaise]),
          ),
      }),
    onSuccess(poll) {
      const { queryKey } = manageComparisonsQuery(communityId);
      // Shows the poll in the list at once; marking the list stale afterwards has it read again
      // from the server.
      appendItem(client, queryKey, poll);
      void client.invalidateQueries({ queryKey });
      // Options can refer to picks, so what is cached of the picks is marked stale too.
      void client.invalidateQueries({ queryKey: marketKey(communityId, 'picks') });
    },
  });
}

interface ComparisonComposerProps {
  communityId: string;
  picks: AffiliatePick[];
  onDone: () => void;
}

export function ComparisonComposer({ communityId, picks, onDone }: ComparisonComposerProps) {
  const { comparisons: words, common, forms } = useStrings();
  const [question, setQuestion] = useState('');
  // Two rows to begin with, as a poll needs at least two named options.
  const [options, setOptions] = useState([BLANK, BLANK]);
  useLeaveGuard({ question, options });
  const create = useNewComparison(communityId);
  // Give all the changes to a row in one call: it starts from the `options` of this render, so a
  // second call before the next render would undo the first.
  const change = (at: number, to: Partial<typeof BLANK>) =>
    setOptions(options.map((option, index) => (index === at ? { ...option, ...to } : option)));
  // Place of the first row without a name, or -1 when all have one. Place 0 is a real answer,
  // hence the tests with `>= 0`.
  const free = options.findIndex(({ label }) => !label.trim());
  const hasRoom = options.length < MOST_OPTIONS;
  // Clearing the label of a row sets its `pickId` to null, which brings the pick back among the
  // chips.
  const unused = picks.filter(({ id }) => !options.some(({ pickId }) => pickId === id));
  // Fills the first unnamed row before it adds one: from two blank rows, the first two picks take
  // rows 1 and 2 and the third becomes row 3. It does not look at the limit itself; the chips are
  // drawn only while there is room or an unnamed row.
  function take({ id, title, pricePaise }: AffiliatePick) {
    const option = { label: title, price: fromPaise(pricePaise), pickId: id };
    if (free >= 0) change(free, option);
    else setOptions([...options, option]);
  }
  // A row without a name is passed over even when it has a price, so it neither blocks the poll
  // nor goes into it.
  const named = options.filter(({ label }) => label.trim());
  // An empty price is allowed, but a typed one that `toPaise` turns into null is not.
  const whyNot =
    (!question.trim() && words.needQuestion) ||
    (named.length < 2 && words.needOptions) ||
    (named.some(({ price }) => price !== '' && toPaise(price) === null) && words.badPrice);
  // After a failure the typed question and options stay in place, so the same poll can be sent
  // again.
  const post = () =>
    create.mutate(
      {
        question: question.trim(),
        options: named.map(({ label, price, pickId }) => ({
          label: label.trim(),
          pricePaise: toPaise(price),
          pickId,
        })),
      },
      { onSuccess: onDone, onError: (error) => reportSaveFailure(error, forms) },
    );

  return (
    <FormCard title={words.add}>
      <FormRow label={words.question}>
        <FieldInput
          value={question}
          onChangeText={setQuestion}
          placeholder={words.questionExample}
          maxLength={200}
        />
      </FormRow>
      {options.map(({ label, price, pickId }, at) => (
        <View key={at} style={{ flexDirection: 'row', gap: 12 }}>
          <View style={{ flex: 3, minWidth: 0 }}>
            <FormRow label={words.option(at + 1)}>
              <FieldInput
                value={label}
                onChangeText={(text) => change(at, { label: text, pickId: text.trim() ? pickId : null })}
                maxLength={200}
              />
            </FormRow>
          </View>
          <View style={{ flex: 2, minWidth: 0 }}>
            <FormRow label={words.price}>
              <MoneyInput value={price} onChangeText={(text) => change(at, { price: text })} />
            </FormRow>
          </View>
        </View>
      ))}
      {hasRoom ? (
        <FieldAction icon="plus" title={words.addOption} onPress={() => setOptions([...options, BLANK])} />
      ) : null}
      {unused.length > 0 && (hasRoom || free >= 0) ? (
        <FormRow label={words.fromPicks}>
          <FirstRows rows={unused} first={20}>
            {(shown) => (
              <ChipRow wrap>
                {shown.map((pick) => (
                  <Chip
                    key={pick.id}
                    icon="plus"
                    label={pick.title}
                    maxWidth={260}
                    onPress={() => take(pick)}
                  />
                ))}
              </ChipRow>
            )}
          </FirstRows>
        </FormRow>
      ) : null}
      <ButtonRow>
        <Button variant="secondary" title={common.cancel} onPress={onDone} />
        <Button title={words.start} whyNot={whyNot} loading={create.isPending} onPress={post} />
      </ButtonRow>
    </FormCard>
  );
}
