/*
 * Gathers orders, event tickets and booked calls into one list and shows it as two cards, what
 * lies ahead and what came earlier. Each source has its own query and is turned into a common
 * entry shape, then filtered by segment, sorted and split. All three are read whatever the
 * segment, but only those the segment shows decide about the loading, failed or empty state below
 * the cards.
 */
import { useQuery } from '@tanstack/react-query';
import { type Href, useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { myBookingsQuery } from '@/core/queries/bookings';
import { eventTicketsQuery } from '@/core/queries/events';
import { useCommunityLookup } from '@/features/market/orders/useCommunityLookup';
import { useOrderWord } from '@/features/market/orders/useOrderWord';
import { useSeenPaid } from '@/features/market/orders/useSeenPaid';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useNow } from '@/kit/useNow';
import { useJoinCall } from '@/shell/useJoinCall';

import { useMyOrders } from '../orders/orderList';
import { SellerMark } from '../SellerMark';
import {
  type PurchaseEntry,
  callEntry,
  isLapsedCall,
  orderEntry,
  splitEntries,
  ticketEntry,
} from './purchaseEntries';

export type EntrySegment = 'all' | 'tickets' | 'calls';

/** The hub shows only the latest: the orders have a list of their own. */
const MOST_PAST = 5;

/**
 * An empty list draws nothing, so no label stands without rows. An entry with a mini action gets
 * that button in place of the chevron.
 */
function EntryCard({ label, entries }: { label: string; entries: readonly PurchaseEntry[] }) {
  const communityOf = useCommunityLookup();
  if (entries.length === 0) return null;
  return (
    <View>
      <SectionLabel text={label} />
      <Card kind="list" divided>
        {entries.map(({ key, communityId, title, meta, mini, onPress }) => (
          <Row
            key={key}
            big
            role="link"
            leading={<SellerMark community={communityOf(communityId)} icon="rupee" />}
            title={title}
            meta={meta}
            chevron={!mini}
            right={mini && <Button variant="mini" {...mini} />}
            onPress={onPress}
          />
        ))}
      </Card>
    </View>
  );
}

export function EntryList({ segment }: { segment: EntrySegment }) {
  const router = useRouter();
  const { orders: texts } = useStrings();
  const wordOf = useOrderWord();
  const now = useNow();
  const join = useJoinCall();
  const { query, orders } = useMyOrders();
  // A hook has to run on each render, so the other segments pass an empty list instead of leaving
  // the call out.
  useSeenPaid(segment === 'all' ? orders : []);
  const tickets = useQuery(eventTicketsQuery());
  const bookings = useQuery(myBookingsQuery());

  // The entry builders are plain functions without hooks, so the texts, the time and the actions
  // are handed to them from here.
  const building = { texts, now, open: (href: Href) => router.push(href), join };
  // The 'all' segment leaves out what is over, while a segment of one kind keeps it: a cancelled
  // ticket is absent from 'all' but stands under 'tickets'. Lapsed calls are dropped earlier and
  // appear in neither. A source without data counts as empty, so the others do not wait for it.
  const entries = [
    ...orders.map((order) => orderEntry(order, wordOf(order).word, building)),
    ...(tickets.data?.tickets ?? []).map((ticket) => ticketEntry(ticket, building)),
    ...(bookings.data ?? [])
      .filter((booking) => !isLapsedCall(booking, now))
      .map((booking) => callEntry(booking, building)),
  ].filter((entry) => (segment === 'all' ? !entry.isOver : entry.segment === segment));
  const { ahead, past } = splitEntries(entries);
  const reads = { all: [query, tickets, bookings], tickets: [tickets], calls: [bookings] }[segment];
  // The first read of this segment that has no data, be it still loading or failed.
  const missing = reads.find(({ data }) => data === undefined);
  // The state below stands for a read without data first, then for one with an error, then for the
  // first read. It can appear under entries that are already there, as when the orders have come
  // and the tickets have not. Each segment names at least one read, which the ! relies on.
  return (
    <View>
      <EntryCard label={texts.hub.ahead} entries={ahead} />
      <EntryCard label={texts.hub.earlier} entries={segment === 'all' ? past.slice(0, MOST_PAST) : past} />
      {missing || entries.length === 0 ? (
        <View style={styles.state}>
          <ListState
            query={missing ?? reads.find(({ error }) => error) ?? reads[0]!}
            empty={<EmptyState kitIcon="bag" title={texts.hub.none[segment]} />}
          />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ state: { marginTop: 14 } });
