import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { EventRefundRequest, RefundDecision } from '@/contract/eventTools';
import { patchItem } from '@/core/cache/listEdits';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { eventDashboardQuery, eventsKey } from '@/core/queries/events';
import { todayInsightsKey } from '@/core/queries/keys';
import { useMutation } from '@/core/writes/useMutation';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Note } from '@/kit/cards/Note';
import { DesignRows } from '@/kit/design/DesignRows';
import type { RowItem } from '@/kit/design/RowItem';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { FirstRows } from '@/kit/list/FirstRows';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Sheet } from '@/kit/sheet/Sheet';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import type { EventIds } from '../EventIds';
import { useEventRights } from '../useEventRights';
import { decideRefundRequest, eventRefundsQuery } from './moneyCalls';

export function EventRefunds({ communityId, eventId }: EventIds) {
  const words = useStrings().eventTools.refunds;
  const query = useQuery(eventRefundsQuery(communityId, eventId));
  const event = useQuery(eventDashboardQuery(communityId, eventId)).data?.event;
  const { mayRefund } = useEventRights(communityId);
  const [pickedId, setPickedId] = useState<string>();
  const requests = query.data?.requests ?? [];
  const open = requests.filter(({ status }) => status === 'open');
  const decided = requests.filter(({ status }) => status !== 'open');
  const picked = open.find(({ id }) => id === pickedId);
  const rowOf = ({
    id,
    ticketId,
    name,
    avatarKey,
    amountPaise,
    askedAt,
    status,
    note,
  }: EventRefundRequest): RowItem => ({
    key: id,
    text: name,
    meta: [rupees(amountPaise), note ?? words.asked(shortDate(askedAt))].join(' · '),
    lead: { k: 'photo', name, uri: publicAssetUrl(avatarKey) },
    ...(status === 'open'
      ? {
          action:
            mayRefund && ticketId !== event?.myTicket?.id
              ? { label: words.decide, primary: true }
              : undefined,
        }
      : { ends: [{ k: status === 'refunded' ? 'tag-green' : 'tag-red', text: words.status[status] }] }),
  });
  return (
    <ManagePage
      title={words.title}
      communityId={communityId}
      subtitle={event?.title}
      purpose={open.length > 0 ? words.purpose : null}
    >
      <Stack>
        {open.length > 0 ? <SectionLabel first text={words.open} count={open.length} /> : null}
        {open.length > 0 ? (
          <FirstRows rows={open}>
            {(first) => <DesignRows wrap rows={first.map(rowOf)} onAction={({ key }) => setPickedId(key)} />}
          </FirstRows>
        ) : null}
        {decided.length > 0 ? <SectionLabel first={open.length === 0} text={words.decided} /> : null}
        {decided.length > 0 ? (
          <FirstRows rows={decided}>{(first) => <DesignRows wrap rows={first.map(rowOf)} />}</FirstRows>
        ) : null}
        {requests.length === 0 ? (
          <ListState
            query={query}
            empty={<EmptyState kitIcon="receipt" title={words.none} body={words.noneBody} />}
          />
        ) : null}
      </Stack>
      {picked ? (
        <DecideSheet
          key={picked.id}
          ids={{ communityId, eventId }}
          request={picked}
          onClose={() => setPickedId(undefined)}
        />
      ) : null}
    </ManagePage>
  );
}

function DecideSheet({
  ids,
  request,
  onClose,
}: {
  ids: EventIds;
  request: EventRefundRequest;
  onClose: () => void;
}) {
  const client = useQueryClient();
  const { forms, events, eventTools } = useStrings();
  const words = eventTools.refunds;
  const asked = words.asked(shortDate(request.askedAt));
  const cameIn = request.checkedInAt && events.manage.checkedInWord;
  const [note, setNote] = useState('');
  const { queryKey } = eventRefundsQuery(ids.communityId, ids.eventId);
  const decide = useMutation({
    mutationFn: (outcome: RefundDecision['outcome']) => decideRefundRequest(ids, request, outcome, note),
    networkMode: 'always',
    onSuccess(_, outcome) {
      const status = outcome === 'refund' ? 'refunded' : 'refused';
      patchItem<EventRefundRequest>(client, queryKey, request.id, { status, note: note.trim() || null });
      showToast(words.status[status], { icon: 'check', sub: request.name });
      onClose();
    },
    onError: (error) => reportSaveFailure(error, forms),
    onSettled() {
      void client.invalidateQueries({ queryKey: eventsKey(ids.communityId) });
      void client.invalidateQueries({ queryKey: todayInsightsKey(ids.communityId) });
    },
  });
  const choice = (outcome: RefundDecision['outcome']) => ({
    loading: decide.isPending && decide.variables === outcome,
    disabled: decide.isPending && decide.variables !== outcome,
    onPress: () => decide.mutate(outcome),
  });
  return (
    <Sheet
      open
      onClose={onClose}
      title={request.name}
      subtitle={[request.tierName, asked, cameIn].filter(Boolean).join(' · ')}
      footer={
        <ButtonRow>
          <Button variant="secondary" title={words.refuse} {...choice('refuse')} />
          <Button title={words.grant(rupees(request.amountPaise))} {...choice('refund')} />
        </ButtonRow>
      }
    >
      <Stack>
        <FormCard>
          <FormRow optional label={words.note}>
            <FieldInput
              grow
              multiline
              aria-label={words.note}
              maxLength={300}
              value={note}
              onChangeText={setNote}
            />
          </FormRow>
        </FormCard>
        <Note kitIcon="info" text={words.meaning} />
      </Stack>
    </Sheet>
  );
}
