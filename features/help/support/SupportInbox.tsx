import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SupportTicket } from '@/contract/help';
import { lazyPart } from '@/core/boot/lazyPart';
import { useMay } from '@/core/communities/useMay';
import { byText } from '@/core/format/byText';
import { useAhead } from '@/core/launch/useAhead';
import { useStrings } from '@/core/locale/useStrings';
import { accessRequestsQuery, supportQuery } from '@/core/queries/studio';
import { ManagePage } from '@/features/studio/ManagePage';
import { CardCell } from '@/kit/cards/CardCell';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { List } from '@/kit/list/List';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Hair } from '@/kit/rows/Hair';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useNow } from '@/kit/useNow';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { toHref } from '@/shell/toHref';

import { supportTicketQuery } from '../helpReads';
import { isDoneRequest, isUrgent, requestClock, requestLane, type RequestLane } from '../requestRules';
import { JoinRequestRows } from './JoinRequestRows';
import {
  ManageSafe22Block3 as RequestTabs,
  ManageSafe22Note as LateRequestsNote,
  ManageSafe22Row as RequestRow,
} from './ManageSafe22';
import { nameOf } from '@/features/moderation/nameOf';
import { ThreadPage } from '../thread/ThreadPage';

const loadTicketView = async () => (await import('./SupportTicketView')).SupportTicketView;
const SupportTicketView = lazyPart(loadTicketView, ({ communityId }) => (
  <ThreadPage list={`/(app)/community/${communityId}/support`} />
));

const LANES: readonly RequestLane[] = ['access', 'order', 'appeal'];

interface SupportInboxProps {
  communityId: string;
  /** The request that is open. */
  ticketId?: string;
  /** The category whose requests the list begins with. */
  lane?: string;
}

/** What members ask a community's creator: the whole list, or one request of it. */
export const SupportInbox = ({ communityId, ticketId, lane }: SupportInboxProps) =>
  ticketId ? (
    <SupportTicketView key={ticketId} {...{ communityId, ticketId }} />
  ) : (
    <Requests communityId={communityId} first={lane ? requestLane(lane) : undefined} />
  );

type Row =
  | { key: string; kind: 'ticket'; ticket: SupportTicket; first: boolean; last: boolean }
  | { key: string; kind: 'joins' }
  | { key: string; kind: 'done' };

const keyOf = ({ key }: Row) => key;
const kindOf = ({ kind }: Row) => kind;

const sliced = (tickets: readonly SupportTicket[]): Row[] =>
  tickets.map((ticket, at) => ({
    key: ticket.id,
    kind: 'ticket',
    ticket,
    first: at === 0,
    last: at === tickets.length - 1,
  }));

const dueAt = ({ respondBy }: SupportTicket) => (respondBy ? new Date(respondBy).getTime() : Infinity);

/** What is due first comes first; what waits for its member comes last. */
const byDue = (a: SupportTicket, b: SupportTicket) =>
  dueAt(a) === dueAt(b) ? byText(b.updatedAt, a.updatedAt) : dueAt(a) - dueAt(b);

function Requests({ communityId, first }: { communityId: string; first?: RequestLane }) {
  useAhead(loadTicketView);
  const client = useQueryClient();
  const router = useRouter();
  const { convStudioB, help } = useStrings();
  const words = help.memberReq;
  const now = useNow();
  const paddingBottom = useSafeBottom() + 28;
  const may = useMay(communityId);
  const isCreator = useMay(communityId)('creator');
  const answers = may('orders.manage');
  const letsIn = may('members.manage');
  const query = useQuery({ ...supportQuery(communityId), enabled: answers });
  const asked = useQuery({ ...accessRequestsQuery(communityId), enabled: letsIn });
  const joins = asked.data ?? [];
  const [chosen, choose] = useState<RequestLane | null>(first ?? null);
  const [opened, setOpened] = useState<string | null>(null);

  const open = query.data?.filter(({ status }) => !isDoneRequest(status)) ?? [];
  const countOf = (lane: RequestLane) =>
    open.filter(({ category }) => requestLane(category) === lane).length +
    (lane === 'access' ? joins.length : 0);
  // The team answers about orders alone.
  const lane = isCreator ? (chosen ?? LANES.find(countOf) ?? 'access') : answers ? 'order' : 'access';
  const inLane = ({ category }: SupportTicket) => requestLane(category) === lane;
  const waiting = open.filter(inLane).toSorted(byDue);
  const done = query.data?.filter((ticket) => isDoneRequest(ticket.status) && inLane(ticket)) ?? [];
  const shownJoins = lane === 'access' || !isCreator ? joins : [];
  const seesJoins = letsIn && (lane === 'access' || !isCreator);
  const reads = [answers ? query : null, seesJoins ? asked : null];
  const unread = reads.find((read) => read !== null && read.data === undefined) ?? null;
  const rows: Row[] = [
    ...sliced(waiting),
    ...(shownJoins.length ? [{ key: 'joins', kind: 'joins' } as const] : []),
    ...(done.length ? [{ key: 'done', kind: 'done' } as const, ...sliced(done)] : []),
  ];

  function tagOf({ status, respondBy }: SupportTicket) {
    if (isDoneRequest(status)) return <Tag tone="mint" label={words.resolved} />;
    const clock = requestClock(respondBy, now);
    if (!clock) return status === 'waiting_on_user' ? <Tag label={words.answered} /> : null;
    const label = clock.kind === 'overdue' ? words.late : words[clock.kind](clock.n);
    return <Tag tone={isUrgent(clock) ? 'danger' : 'gold'} label={label} />;
  }

  const title = convStudioB.manageSafe22.titleMemberRequests;
  const empty = shownJoins.length ? null : (
    <EmptyState kitIcon="help" title={words.none} body={words.noneBody} />
  );
  return (
    <ManagePage title={title} communityId={communityId} scroll={false}>
      <List
        {...{ rows, keyOf, kindOf }}
        contentStyle={{ paddingBottom }}
        scrollBar={false}
        onRefresh={() => {
          if (answers) void query.refetch();
          if (letsIn) void asked.refetch();
        }}
        refreshing={query.isRefetching || asked.isRefetching}
        head={
          <View style={styles.head}>
            {isCreator ? (
              <RequestTabs
                accessCount={countOf('access')}
                ordersCount={countOf('order')}
                appealsCount={countOf('appeal')}
                seg={LANES.indexOf(lane)}
                onSeg={(at) => choose(LANES[at] ?? null)}
              />
            ) : null}
            {waiting.some(({ respondBy }) => isUrgent(requestClock(respondBy, now))) ? (
              <LateRequestsNote />
            ) : null}
            {waiting.length === 0 || unread?.error ? (
              <ListState query={unread ?? (answers ? query : asked)} empty={empty} />
            ) : null}
          </View>
        }
        draw={(row) =>
          row.kind === 'done' ? (
            <SectionLabel text={words.done} />
          ) : row.kind === 'joins' ? (
            <JoinRequestRows communityId={communityId} requests={shownJoins} />
          ) : (
            <CardCell first={row.first} last={row.last}>
              {row.first ? null : <Hair />}
              <RequestRow
                it={{
                  text: nameOf(row.ticket.requester),
                  meta: row.ticket.subject,
                  unread: Boolean(row.ticket.waitingCount) && !isDoneRequest(row.ticket.status),
                  lead: {
                    k: 'photo',
                    name: nameOf(row.ticket.requester),
                    uri: publicAssetUrl(row.ticket.requester?.avatarKey),
                  },
                }}
                sel={row.key === opened}
                right={tagOf(row.ticket)}
                onPressIn={() => void client.prefetchQuery(supportTicketQuery(communityId, row.key))}
                onOpen={() => {
                  setOpened(row.key);
                  router.push(toHref(`/(app)/community/${communityId}/support?ticketId=${row.key}`));
                }}
              />
            </CardCell>
          )
        }
      />
    </ManagePage>
  );
}

const styles = StyleSheet.create({ head: { gap: 14, paddingBottom: 14 } });
