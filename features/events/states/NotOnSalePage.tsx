import type { Event } from '@/contract/event';
import { inIndia } from '@/core/format/inIndia';
import { indiaClock } from '@/core/format/indiaClock';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { FlowPage } from '@/features/market/kit/FlowPage';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Note } from '@/kit/cards/Note';
import type { RowItem } from '@/kit/design/RowItem';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { useAskCreator } from '@/shell/communities/useAskCreator';

import { dayWords } from '../calls/callWords';
import { BuyEvent15Card2 as TicketsOpenAt, BuyEvent15Section1 as TicketsToCome } from '../designs/BuyEvent15';
import { useReminder } from '../reminders';
import { tierTone } from '../tiers/tierRules';
import { askName } from './askName';
import { HeadCard } from './HeadCard';
import { PageHeader, type StatePageProps } from './PageHeader';
import { SaleWords } from './SaleWords';
import { useMayAskHost } from './useMayAskHost';

const ticketRows = ({ tiers }: Event) =>
  tiers.map(({ id, name, description, pricePaise }, at): RowItem => ({
    key: id,
    lead: { k: 'tile', icon: 'ticket', tone: tierTone(at) },
    text: name,
    meta: description || undefined,
    ends: [{ k: 'b', text: rupees(pricePaise) }],
  }));

export function NotOnSalePage({ creatorName, children, ...page }: StatePageProps) {
  const { event, communityId } = page;
  const strings = useStrings();
  const {
    community: { events },
    convEvents,
    common,
  } = strings;
  const { state } = events;
  const ask = useAskCreator(communityId, creatorName);
  const mayAsk = useMayAskHost(communityId);
  const reminder = useReminder('event', event.id);
  const opensAt = event.tiers.flatMap(({ salesStartAt }) => salesStartAt ?? []).toSorted()[0];
  const bar = (
    <>
      {reminder.failed ? <Note tone="red" kitIcon="alert" text={reminder.error ?? common.offline} /> : null}
      <ButtonRow>
        {mayAsk ? (
          <Button
            variant="secondary"
            kitIcon="chat"
            title={events.ask(askName(creatorName))}
            onPress={ask.onPress}
          />
        ) : null}
        <Button
          variant={reminder.on ? 'secondary' : 'primary'}
          kitIcon={reminder.on ? 'check' : 'bell'}
          title={reminder.on ? state.reminderSet : convEvents.buyEvent15.actionRemindMe}
          disabled={!reminder.ready}
          onPress={reminder.toggle}
        />
      </ButtonRow>
    </>
  );
  return (
    <PageHeader {...page}>
      <FlowPage bar={bar}>
        <HeadCard event={event} communityId={communityId} tag={<Tag label={state.notOnSale} tone="soft" />}>
          {event.description ? <Text variant="m">{event.description}</Text> : null}
        </HeadCard>
        {opensAt ? (
          <TicketsOpenAt hPart1={dayWords(opensAt)} hPart2={inIndia(indiaClock(opensAt), strings)} />
        ) : null}
        <TicketsToCome ticketsTitle={state.ticketsTitle} tickets={ticketRows(event)} />
        {children}
        <SaleWords />
      </FlowPage>
    </PageHeader>
  );
}
