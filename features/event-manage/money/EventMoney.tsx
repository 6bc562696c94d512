import { useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';

import type { EventAttendee, EventDashboardData } from '@/contract/event';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { eventDashboardKey } from '@/core/queries/events';
import { useMutation } from '@/core/writes/useMutation';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { StatTiles } from '@/kit/cards/StatTiles';
import { showToast } from '@/kit/dialogs/showToast';
import { FirstRows } from '@/kit/list/FirstRows';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Avatar } from '@/kit/people/Avatar';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import type { EventIds } from '../EventIds';
import { guestName, paymentWord } from '../guests/attendeeLine';
import { useEventRights } from '../useEventRights';
import { WithDashboard } from '../WithDashboard';
import { collectedPaise } from './collectedPaise';
import { remindLate } from './moneyCalls';

export const EventMoney = (ids: EventIds) => (
  <WithDashboard {...ids} title={useStrings().eventTools.money.title}>
    {(dashboard) => <Page ids={ids} dashboard={dashboard} />}
  </WithDashboard>
);

function Page({ ids, dashboard: { event, attendees } }: { ids: EventIds; dashboard: EventDashboardData }) {
  const client = useQueryClient();
  const { forms, events, eventTools, convEventsManage } = useStrings();
  const words = eventTools.money;
  const { mayChange } = useEventRights(ids.communityId);
  const [reminded, setReminded] = useState<string[]>([]);
  const [askedAll, setAskedAll] = useState(false);
  const owing = attendees.filter(({ nextDueAt }) => nextDueAt);
  const late = owing.filter(({ paymentState }) => paymentState === 'late');
  const due = owing.filter(({ paymentState }) => paymentState !== 'late');
  const collected = collectedPaise(attendees);
  const remind = useMutation({
    mutationFn: (ticketId: string | undefined) => remindLate(ids, ticketId),
    networkMode: 'always',
    onSuccess(result, ticketId) {
      // Not all who are late can be reminded: the others say why when they are asked for by name.
      if (!ticketId) setAskedAll(true);
      setReminded((before) => [...before, ...result.ticketIds]);
      showToast(words.sent(result.reminded), { icon: 'check' });
    },
    onError(error) {
      reportSaveFailure(error, forms);
      void client.invalidateQueries({ queryKey: eventDashboardKey(ids.communityId, ids.eventId) });
    },
  });
  const remindButton = (title: string, ticketId?: string) => (
    <Button
      variant="mini"
      title={title}
      loading={remind.isPending && remind.variables === ticketId}
      onPress={() => remind.mutate(ticketId)}
    />
  );
  const endOfLate = ({ ticketId }: EventAttendee) =>
    reminded.includes(ticketId) ? (
      <Tag tone="mint" label={words.reminded} />
    ) : (
      mayChange && remindButton(words.remind, ticketId)
    );
  const card = (guests: EventAttendee[], endOf?: (row: EventAttendee) => ReactNode) => (
    <FirstRows rows={guests}>
      {(rows) => (
        <Card kind="list">
          {rows.map((row) => (
            <Row
              key={row.ticketId}
              wrap
              leading={
                <Avatar shape="disc" size={38} name={guestName(row)} uri={publicAssetUrl(row.avatarKey)} />
              }
              title={guestName(row)}
              meta={`${rupees(row.nextDuePaise)} · ${paymentWord(row, events.manage)}`}
              right={endOf?.(row)}
            />
          ))}
        </Card>
      )}
    </FirstRows>
  );
  const isLeft = late.some(({ ticketId }) => !reminded.includes(ticketId));
  const offersAll = mayChange && late.length > 1 && isLeft && !askedAll;
  return (
    <ManagePage title={words.title} subtitle={event.title} communityId={ids.communityId}>
      <Stack>
        <StatTiles
          stats={[
            { label: convEventsManage.manageSell13.statCollected, value: rupees(collected), tone: 'mint' },
            { label: words.toCome, value: rupees(Math.max(0, event.bookedPaise - collected)) },
          ]}
        />
        {late.length > 0 ? (
          <SectionLabel
            text={words.late}
            count={late.length}
            trailing={offersAll && remindButton(words.remindAll)}
          />
        ) : null}
        {late.length > 0 ? card(late, endOfLate) : null}
        {due.length > 0 ? <SectionLabel text={words.due} count={due.length} /> : null}
        {due.length > 0 ? card(due) : null}
        {owing.length === 0 ? <EmptyState kitIcon="check" title={words.none} body={words.noneBody} /> : null}
      </Stack>
    </ManagePage>
  );
}
