import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { inIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { eventsKey, manageEventsQuery } from '@/core/queries/events';
import { says } from '@/core/writes/says';
import { useMutation } from '@/core/writes/useMutation';
import { changeEvent, createEvent, publishEvent } from '@/features/event-manage/eventCalls';
import { HeldPriceNote } from '@/features/selling/HeldPriceNote';
import { createOnce } from '@/features/selling/createOnce';
import { isUnverifiedError, useAskToVerify } from '@/features/selling/sellGate';
import { showPublished } from '@/features/share/published/showPublished';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure, showDraftSaved } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Stepper } from '@/kit/choices/Stepper';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { goBack } from '@/shell/goBack';
import { useRouterHere } from '@/shell/useRouterHere';

import { SESSION_MINUTES, sessionBody, sessionProblem, type SessionText } from './sessionForm';

interface NewSessionProps {
  communityId: string;
  communityName: string;
}

const EMPTY: SessionText = {
  title: '',
  link: '',
  start: '',
  minutes: 60,
  seats: 10,
  isFree: false,
  price: '',
  remindMembers: true,
};

/** Sets an online session: people meet at a link, with one kind of ticket. */
export function NewSession({ communityId, communityName }: NewSessionProps) {
  const router = useRouterHere();
  const client = useQueryClient();
  const strings = useStrings();
  const { sessions: words, forms } = strings;
  const starts = inIndia(words.start, strings);
  const askToVerify = useAskToVerify(communityId);
  const [text, setText] = useState(EMPTY);
  const [today] = useState(() => new Date());
  const [madeId, setMadeId] = useState<string | null>(null);
  const guard = useLeaveGuard(text);
  const [once] = useState(() =>
    createOnce(async () => client.fetchQuery({ ...manageEventsQuery(communityId), staleTime: 0 })),
  );
  const set = (change: Partial<SessionText>) => setText((now) => ({ ...now, ...change }));
  const save = useMutation({
    async mutationFn(publish: boolean) {
      const body = sessionBody(text, words.tierName);
      const change = (id: string) =>
        changeEvent(communityId, id, { ...body, ...(publish && { status: 'published' }) });
      if (madeId) return change(madeId);
      const event = await once({
        create: () =>
          createEvent(communityId, {
            ...body,
            kind: 'online',
            location: null,
            itinerary: [],
            included: [],
            delivery: 'link',
            coverAssetId: null,
            description: null,
            depositPaise: null,
            instalmentDueAts: [],
            waitlistEnabled: false,
            cancellationDays: 0,
            attendeeGroup: false,
          }),
        isIt: (made) => says(made, body),
        change: ({ id }) => changeEvent(communityId, id, body),
      });
      // Publishing may still fail: the next press must change this one.
      setMadeId(event.id);
      return publish ? publishEvent(communityId, event.id) : event;
    },
    onMutate: () => ({ sent: text }),
    async onSuccess({ id, hostGroupId }, publish, { sent }) {
      await client.invalidateQueries({ queryKey: eventsKey(communityId) });
      if (!publish) {
        guard.rebase(sent);
        return showDraftSaved(forms);
      }
      guard.release();
      goBack(router);
      return showPublished({ slug: 'event', id, groupId: hostGroupId });
    },
    onError: (error) => (isUnverifiedError(error) ? askToVerify() : reportSaveFailure(error, forms)),
  });
  function submit(publish: boolean) {
    const problem = sessionProblem(text, publish);
    if (problem) showToast(words.problems[problem], { icon: 'info' });
    else save.mutate(publish);
  }
  const button = (publish: boolean) => ({
    loading: save.isPending && save.variables === publish,
    disabled: save.isPending,
    onPress: () => submit(publish),
  });
  return (
    <ManagePage
      communityId={communityId}
      title={words.newTitle}
      subtitle={communityName}
      footer={
        <ActionBar>
          <ButtonRow>
            <Button variant="secondary" title={words.saveDraft} {...button(false)} />
            <Button title={words.publish} {...button(true)} />
          </ButtonRow>
        </ActionBar>
      }
    >
      <Stack>
        <FormCard>
          <FormRow label={words.name}>
            <RowInput
              aria-label={words.name}
              placeholder={words.namePh}
              value={text.title}
              onChangeText={(title) => set({ title })}
              maxLength={120}
            />
          </FormRow>
          <FormRow label={words.link} hint={words.linkHint}>
            <RowInput
              aria-label={words.link}
              placeholder="meet.google.com/…"
              value={text.link}
              onChangeText={(link) => set({ link })}
              autoCapitalize="none"
              keyboardType="url"
              maxLength={500}
            />
          </FormRow>
        </FormCard>
        <FormCard>
          <FormRow label={starts}>
            <DateTimeField
              bare
              label={starts}
              value={text.start}
              onChange={(start) => set({ start })}
              minimumDate={today}
            />
          </FormRow>
          <FormRow label={words.length}>
            <ToolChips
              variant="radio"
              options={SESSION_MINUTES.map((minutes) => ({
                key: String(minutes),
                label: words.minutes(minutes),
              }))}
              isOn={(key) => Number(key) === text.minutes}
              onPick={(key) => set({ minutes: Number(key) })}
            />
          </FormRow>
          <FormRow
            label={words.places}
            trailing={
              <Stepper
                label={words.places}
                min={1}
                max={500}
                value={text.seats}
                onChange={(seats) => set({ seats })}
              />
            }
          />
        </FormCard>
        <FormCard>
          <SwitchFormRow label={words.free} on={text.isFree} onToggle={(isFree) => set({ isFree })} />
          {text.isFree ? null : (
            <FormRow label={words.price}>
              <MoneyInput
                aria-label={words.price}
                value={text.price}
                onChangeText={(price) => set({ price })}
              />
            </FormRow>
          )}
          {text.isFree ? null : <HeldPriceNote communityId={communityId} />}
          <SwitchFormRow
            label={words.remind}
            on={text.remindMembers}
            onToggle={(remindMembers) => set({ remindMembers })}
          />
        </FormCard>
      </Stack>
    </ManagePage>
  );
}
