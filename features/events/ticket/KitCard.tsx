import { useQueryClient } from '@tanstack/react-query';

import type { Address } from '@/contract/address';
import type { EventTicket } from '@/contract/event';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { firstWords } from '@/core/format/firstWords';
import { useStrings } from '@/core/locale/useStrings';
import { eventTicketsKey } from '@/core/queries/keys';
import { ticketKey } from '@/core/queries/events';
import { ChangeAddress } from '@/features/market/checkout/ChangeAddress';
import { Card } from '@/kit/cards/Card';
import { AddressLines } from '@/kit/forms/AddressLines';
import { Text } from '@/kit/text/Text';
import { useNow } from '@/kit/useNow';

/** Where the kit of a ticket goes, which its guest can put right until it may be on its way. */
export function KitCard({ ticket, host }: { ticket: EventTicket; host: string }) {
  const words = useStrings().eventsMore;
  const client = useQueryClient();
  const now = useNow();
  const { kit, event } = ticket;
  if (!kit) return null;
  const path = { communityId: event.communityId, eventId: event.id, ticketId: ticket.id };
  const send = (address: Address) =>
    answerOf(
      api.PUT('/v1/communities/{communityId}/events/{eventId}/tickets/{ticketId}/kit-address', {
        params: { path },
        body: { address },
      }),
    )
      .then((changed) => client.setQueryData(ticketKey(ticket.id), changed))
      .finally(() => void client.invalidateQueries({ queryKey: eventTicketsKey }));
  return (
    <Card>
      <Text variant="note" tone="muted">
        {words.kitShipsTo}
      </Text>
      <AddressLines a={kit.address} />
      <ChangeAddress
        address={kit.address}
        first={firstWords(host) || host}
        mayChange={now < Date.parse(kit.until)}
        send={send}
      />
    </Card>
  );
}
