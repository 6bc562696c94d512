/*
 * Shows a team the ticket tiers of one event as a list, each with its price, count sold, sale
 * state and a bar of how full it is. The event comes from the dashboard that wraps the page, and
 * the viewer's rights decide whether a row can lead on to editing. Nothing is changed here: the
 * button of a row opens the edit form of the whole event.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { Event, TicketTier } from '@/contract/event';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { ManagePage } from '@/features/studio/ManagePage';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { GroupTypeLine } from '@/kit/rows/GroupTypeLine';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { toHref } from '@/shell/toHref';

import type { EventIds } from '../EventIds';
import { eventToolHref } from '../manageHrefs';
import { useEventRights } from '../useEventRights';
import { WithDashboard } from '../WithDashboard';

export function EventTiers(ids: EventIds) {
  const router = useRouter();
  const { title } = useStrings().eventTools.tiers;
  // Without this right, or once the event is cancelled, onEdit stays undefined and the rows carry
  // no button. The list itself is drawn either way.
  const { mayChange } = useEventRights(ids.communityId);
  return (
    <WithDashboard {...ids} title={title}>
      {({ event }) => (
        <ManagePage title={title} subtitle={event.title} communityId={ids.communityId}>
          <Card kind="list" divided>
            {event.tiers.map((tier) => (
              <TierRow
                key={tier.id}
                event={event}
                tier={tier}
                onEdit={
                  mayChange && event.status !== 'cancelled'
                    ? () => router.push(toHref(eventToolHref(event, 'edit')))
                    : undefined
                }
              />
            ))}
          </Card>
        </ManagePage>
      )}
    </WithDashboard>
  );
}

function TierRow({ event, tier, onEdit }: { event: Event; tier: TicketTier; onEdit?: () => void }) {
  const { events, eventTools } = useStrings();
  const words = eventTools.tiers;
  const { name, pricePaise, seats, sold, state } = tier;
  // Null seats mean no limit, so such a tier never counts as full here. With 20 seats it does from
  // the 20th ticket on, whatever its state says.
  const isSoldOut = seats !== null && sold >= seats;
  // A tier at 0 paise reads as free unless the event has priceWaits set. A price above 0 is shown
  // in both cases.
  const price = pricePaise > 0 ? rupees(pricePaise) : event.priceWaits ? words.priceWaits : events.tiers.free;
  // A full tier has its label at the right and one on sale needs no remark, so neither adds a
  // state to the line.
  const isPlain = isSoldOut || state === 'on_sale' || state === 'sold_out';
  // A draft says that it is not on sale yet in place of the tier's own state. A plain tier leaves
  // false here, which the filter below drops, so that no dot is left hanging.
  const line = [
    seats === null ? words.soldOpen(sold) : words.sold(sold, seats),
    event.status === 'draft' ? events.tiers.notOnSaleYet : !isPlain && events.tiers.state[state],
  ];
  // The sold-out label takes the place of the edit button, also for those who may change the
  // event. 15 sold of 20 fill the bar to 0.75; null or 0 seats leave it at 0, which also avoids a
  // division by zero.
  return (
    <Row
      wrap
      leading={<KitTile round soft icon="ticket" tone="blue" />}
      title={words.row(name, price)}
      meta={
        <View style={styles.below}>
          <Text variant="rowSub" tone="meta">
            {line.filter(Boolean).join(' · ')}
          </Text>
          <ProgressBar value={seats ? sold / seats : 0} accessibilityLabel={name} />
        </View>
      }
      right={
        isSoldOut ? (
          <GroupTypeLine tone="grey" text={words.soldOut} />
        ) : (
          onEdit && <Button variant="mini" title={words.edit} onPress={onEdit} />
        )
      }
    />
  );
}

const styles = StyleSheet.create({ below: { gap: 8 } });
