import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useDay } from '@/core/clock/useTimely';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useMyInboxes } from '@/core/communities/useMyInboxes';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { memberNameOf } from '@/core/queries/inbox';
import { threadHref } from '@/features/inbox/inboxHrefs';
import { usePagedInbox } from '@/features/inbox/list/usePagedInbox';
import { Card } from '@/kit/cards/Card';
import { CardCell } from '@/kit/cards/CardCell';
import { ONE_COLUMN_MAX, useOneColumn } from '@/kit/layout/windowKind';
import { List } from '@/kit/list/List';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { EmptyState } from '@/kit/states/EmptyState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { pageX } from '@/kit/theme/sizes';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

import { MoreLine } from '../list/MoreLine';
import { MemberChatRow } from '../rows/MemberChatRow';
import { joinThreads, useCreatorInbox } from '../useCreatorInbox';
import { byDeadline } from './paidSum';

/** Every question that waits in an inbox of mine, archived or not, the most pressing first. */
function PaidQuestions() {
  const words = useStrings().homeChats;
  const router = useWarmRouter();
  const now = useDay();
  const column = useOneColumn();
  const { bottom } = useSafeAreaInsets();
  const { query } = useMyCommunities();
  const running = useMyInboxes();
  const sources = running.map(({ id }) => ({ communityId: id, from: '0' }));
  const paged = usePagedInbox(sources, 'priority', 'deadline', { auto: true });
  // Only the first pages hear of answers and of new questions.
  const rows = joinThreads(useCreatorInbox(running).threads, paged.rows)
    .filter(({ openPriority }) => openPriority)
    .toSorted((a, b) => byDeadline(a.openPriority, b.openPriority));

  function foot() {
    if (!query.data && query.error) return <ReadFailed error={query.error} onRetry={query.refetch} />;
    if (paged.failed)
      return <ReadFailed bare={rows.length > 0} tight={rows.length > 0} onRetry={paged.more} />;
    if (rows.length > 0) return paged.hasMore ? <MoreLine loading={paged.loading} /> : null;
    if (query.data && !paged.hasMore)
      return <EmptyState kitIcon="check" tone="success" title={words.noPaidTitle} body={words.noPaidBody} />;
    return (
      <Card kind="list">
        <SkeletonRows count={4} circle />
      </Card>
    );
  }

  return (
    <List
      rows={rows}
      keyOf={({ id }) => id}
      rowStyle={[column, styles.entry]}
      contentStyle={{ paddingBottom: bottom + 28 }}
      onNearEnd={() => !paged.failed && paged.more()}
      head={
        <View style={styles.purpose}>
          <PurposeLine text={words.paidPurpose} />
        </View>
      }
      foot={foot()}
      draw={(thread) => (
        <CardCell first={thread === rows[0]} last={thread === rows.at(-1)}>
          <MemberChatRow
            paid
            thread={thread}
            name={memberNameOf(thread)}
            community={running.find(({ id }) => id === thread.communityId)?.name}
            now={now}
            hair={thread !== rows[0]}
            onPress={() => router.push(threadHref(thread.communityId, thread.id))}
          />
        </CardCell>
      )}
    />
  );
}

export function PaidQuestionsPage() {
  const router = useRouter();
  const { paidTitle } = useStrings().homeChats;
  const back = () => goBack(router, PLACE_HREF.messages);
  return (
    <Screen
      wide
      scroll={false}
      padded={false}
      style={styles.body}
      bar={<SubTop title={paidTitle} line={false} maxWidth={ONE_COLUMN_MAX} onBack={back} />}
    >
      <PaidQuestions />
    </Screen>
  );
}

const styles = StyleSheet.create({
  body: { paddingBottom: 0 },
  entry: { paddingHorizontal: pageX },
  purpose: { marginTop: 12 },
});
