/*
 * Shows the form of a one-day class for children and saves it as a batch. All fields live in one
 * object of raw text, which is checked on submit and turned into the request only when it is
 * written. A publish can end as a draft in two ways: the form already knows that the owner cannot
 * sell yet, or the server refuses the open batch for that reason and a second write saves it
 * closed. Either way the press counts as a success, and the owner is then asked to verify.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { NewBatch } from '@/contract/batches';
import { inIndia } from '@/core/format/inIndia';
import { toPaise } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { batchesQuery } from '@/core/queries/batches';
import { myCommunitiesKey } from '@/core/queries/keys';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { HeldPriceNote } from '@/features/selling/HeldPriceNote';
import { createOnce } from '@/features/selling/createOnce';
import { isUnverifiedError, useAskToVerify, useCannotSellYet } from '@/features/selling/sellGate';
import { useYouKeep } from '@/features/payments/owner/useYouKeep';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure, showDraftSaved } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { ToolChips } from '@/kit/choices/ToolChips';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { LinkInput } from '@/kit/fields/LinkInput';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { DateBox } from '@/kit/forms/DateBox';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { meetingLinkProblem, normalizeLink } from '@/kit/richText/webLinks';
import { goBack } from '@/shell/goBack';
import { useRouterHere } from '@/shell/useRouterHere';

import { useInvalidateBatches } from '../batchWrites';
import { weekdayOf } from '../batchLabels';
import { ageBands } from '../dateWords';
import { batchHref } from '../list/BatchRows';
import { CLASS_MINUTES, SHORT_CLASS_MINUTES } from './batchForm';
import { changeBatch, createBatch, isSentAs } from './manageCalls';

/**
 * The fields as typed. Places and price stay text until the body is built, so that half-typed
 * input can be held and shown.
 */
export interface KidsClassText {
  name: string;
  /**
   * Used as both first and last day of the batch, and its weekday is the only day of the schedule.
   */
  date: string;
  time: string;
  minutes: number;
  /**
   * Everything but digits is dropped when sent, so "1,200" becomes 1200. Blank or "0" becomes
   * null.
   */
  places: string;
  /**
   * Blank is sent as a fee of 0; text that cannot be read as money is stopped by the check on
   * submit.
   */
  price: string;
  /**
   * Held in the order of pressing, but sent in the order of the age bands, whichever was picked
   * first.
   */
  ages: string[];
  parentStays: boolean;
  /**
   * Optional; a blank link is sent as null.
   */
  link: string;
}

/** A class for children is a batch of one day. */
export const kidsClassBody = (text: KidsClassText, publish: boolean): NewBatch => ({
  name: text.name.trim(),
  schedule: { days: [weekdayOf(text.date)], time: text.time },
  durationMinutes: text.minutes,
  startsOn: text.date,
  endsOn: text.date,
  capacity: Number(text.places.replaceAll(/\D/g, '')) || null,
  feePaise: toPaise(text.price) ?? 0,
  feeMode: 'one_time',
  level: ageBands.filter((band) => text.ages.includes(band)).join(', '),
  forMinors: true,
  parentMustStay: text.parentStays,
  delivery: 'link',
  meetingUrl: normalizeLink(text.link) || null,
  status: publish ? 'open' : 'draft',
  generateWeeks: 1,
  createGroup: true,
  graceDays: 7,
  joinMode: 'direct',
  trial: { kind: 'none' },
});

/**
 * Time and length start with usable values, which is why the check below does not look at them.
 */
const empty: KidsClassText = {
  name: '',
  date: '',
  time: '17:00',
  minutes: 45,
  places: '',
  price: '',
  ages: [],
  parentStays: false,
  link: '',
};

interface NewKidsClassProps {
  communityId: string;
  communityName: string;
}

/** The form of a single class for children. */
export function NewKidsClass({ communityId, communityName }: NewKidsClassProps) {
  const router = useRouterHere();
  const client = useQueryClient();
  const strings = useStrings();
  const { batches, forms } = strings;
  const askToVerify = useAskToVerify(communityId);
  const { kids, form: words } = batches;
  const invalidate = useInvalidateBatches(communityId);
  const [text, setText] = useState(empty);
  // Turns true on the first press of either button, so an untouched form does not open full of
  // errors.
  const [wasTried, setTried] = useState(false);
  const guard = useLeaveGuard(text);
  const isBlocked = useCannotSellYet(communityId);
  // Shown as the hint under the price; the general fee hint takes its place while there is nothing
  // to show.
  const kept = useYouKeep(communityId, toPaise(text.price), 'course');
  // A stale time of 0 makes the query client fetch again instead of answering from its cache,
  // where a batch made a moment ago could be absent.
  const [once] = useState(() =>
    createOnce(async () => client.fetchQuery({ ...batchesQuery(communityId), staleTime: 0 })),
  );
  // Merges into the latest state and not into the rendered one, so two changes in a row both
  // survive.
  const set = (change: Partial<KidsClassText>) => setText((now) => ({ ...now, ...change }));
  // Each entry is either false or the message to show. Name and date are required. A blank price
  // passes as free, while "abc" is wrong because it gives no amount. For the link, an empty field
  // and one without a problem pass, and every other answer counts as wrong.
  const wrong = {
    name: !text.name.trim() && words.nameMissing,
    date: !text.date && words.startMissing,
    price: text.price.trim() !== '' && toPaise(text.price) === null && words.feeWrong,
    link: !['empty', null].includes(meetingLinkProblem(text.link)) && words.linkBad,
  };
  // Holds a message back until the first try; after that it follows the typing and goes as soon as
  // the field is right.
  const shown = (key: keyof typeof wrong) => wasTried && wrong[key];
  const save = useMutation({
    async mutationFn(publish: boolean) {
      // Who may not sell yet keeps it as a draft.
      let held = publish && isBlocked && kidsClassBody(text, true).feePaise! > 0;
      // May run twice in one press, first open and then as a draft. The body is built anew for
      // each run and differs only in its status.
      const write = (isOpen: boolean) => {
        const body = kidsClassBody(text, isOpen);
        // The three parts share one body: it is what gets created, what an existing batch is
        // compared with, and what a found batch is changed to.
        return once({
          create: () => createBatch(communityId, body),
          isIt: (batch) => isSentAs(batch, body),
          change: ({ id }) => changeBatch({ communityId, batchId: id }, body),
        });
      };
      // A paid class of an owner known to be blocked goes straight to draft without trying to
      // open. A free one is still opened, because only a fee above 0 holds it.
      const { id } = await write(publish && !held).catch((error: unknown) => {
        // Other errors, and any error of a draft press, go on to the save's error handler.
        if (!publish || !isUnverifiedError(error)) throw error;
        // Set so that the success handler asks for verification, just as when the block was known
        // beforehand.
        held = true;
        // If this write fails too, its error is not caught here and the whole save fails.
        return write(false);
      });
      return { id, held };
    },
    // The second argument is what was pressed, not what came of it: a held publish arrives here
    // with publish true.
    async onSuccess({ id, held }, publish) {
      await invalidate();
      // Whoever opens its chat runs that group, too.
      void client.invalidateQueries({ queryKey: myCommunitiesKey });
      // Both ways out below leave the page, so the guard has to be released before either.
      guard.release();
      if (held) askToVerify({ saved: true });
      // A held class opens its page as well. Replacing the route takes the finished form out of
      // the history, so going back does not return to it.
      if (publish) return router.replace(batchHref(communityId, id));
      showDraftSaved(forms);
      return goBack(router);
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  // Stands below the save because it reads its state. Success takes the key away, so the text of a
  // finished class is no longer kept under this community.
  useKeptForm(save.isSuccess ? undefined : `class.${communityId}`, text, setText);
  // Marks the try first, so the messages appear even when nothing is sent. A draft has to pass the
  // same checks as a publish.
  const submit = (publish: boolean) => {
    setTried(true);
    if (!Object.values(wrong).some(Boolean)) save.mutate(publish);
  };
  // True stands for publishing here, and each button compares it with the argument of the running
  // save.
  const busy = (publish: boolean) => save.isPending && save.variables === publish;
  return (
    <ManagePage
      communityId={communityId}
      title={kids.title}
      subtitle={communityName}
      purpose={kids.purpose}
      footer={
        <ActionBar>
          <ButtonRow>
            <Button
              variant="secondary"
              title={words.draft}
              loading={busy(false)}
              onPress={() => submit(false)}
            />
            <Button title={words.publish} loading={busy(true)} onPress={() => submit(true)} />
          </ButtonRow>
        </ActionBar>
      }
    >
      <Stack>
        <FormCard>
          <FormRow label={words.name} error={shown('name')}>
            <RowInput
              aria-label={words.name}
              value={text.name}
              onChangeText={(name) => set({ name })}
              maxLength={120}
            />
          </FormRow>
          <FormRow label={kids.date} error={shown('date')}>
            <DateBox label={kids.date} value={text.date} onChange={(date) => set({ date })} />
          </FormRow>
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
              options={[...new Set([...SHORT_CLASS_MINUTES, ...CLASS_MINUTES])].map((minutes) => ({
                key: String(minutes),
                label: words.minutes(minutes),
              }))}
              isOn={(key) => Number(key) === text.minutes}
              onPick={(key) => set({ minutes: Number(key) })}
            />
          </FormRow>
        </FormCard>
        <FormCard>
          <FormRow label={kids.ages}>
            <ToolChips
              options={ageBands.map((key) => ({ key, label: key === 'Under 1' ? kids.underOne : key }))}
              isOn={(band) => text.ages.includes(band)}
              onPick={(band) =>
                set({
                  ages: text.ages.includes(band)
                    ? text.ages.filter((each) => each !== band)
                    : [...text.ages, band],
                })
              }
            />
          </FormRow>
          <SwitchFormRow
            label={words.parentStays}
            on={text.parentStays}
            onToggle={(parentStays) => set({ parentStays })}
          />
        </FormCard>
        <FormCard>
          <FormRow label={kids.price} hint={kept ?? words.feeHint} error={shown('price')}>
            <MoneyInput aria-label={kids.price} value={text.price} onChangeText={(price) => set({ price })} />
          </FormRow>
          {toPaise(text.price) ? <HeldPriceNote communityId={communityId} /> : null}
          <FormRow label={kids.places} hint={words.seatsHint}>
            <RowInput
              aria-label={kids.places}
              value={text.places}
              onChangeText={(places) => set({ places })}
              inputMode="numeric"
              maxLength={5}
            />
          </FormRow>
          <FormRow
            optional
            label={words.link}
            hint={kids.linkHint}
            error={meetingLinkProblem(text.link) === 'http' && words.linkBad}
          >
            <LinkInput
              aria-label={words.link}
              value={text.link}
              showError={Boolean(shown('link'))}
              onChangeText={(link) => set({ link })}
            />
          </FormRow>
        </FormCard>
      </Stack>
    </ManagePage>
  );
}
