import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useMay } from '@/core/communities/useMay';
import { useToday } from '@/core/communities/useToday';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { manageOrdersQuery } from '@/core/queries/market';
import { communityReportsQuery } from '@/core/queries/studio';
import { todoHref } from '@/features/studio/todoHref';
import { Button } from '@/kit/buttons/Button';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { StaffCard } from './StaffCard';

interface ModerateStatsProps {
  cells: readonly { value: string; label: string; accent?: boolean }[];
  inset: string;
}

export function ModerateStats({ cells, inset }: ModerateStatsProps) {
  return (
    <View style={styles.tiles}>
      {cells.map(({ value, label, accent }) => (
        <View key={label} style={[styles.tile, { backgroundColor: inset }]}>
          <Text tone={accent ? 'primary' : 'ink'} style={typeStyle('stat')}>
            {value}
          </Text>
          <Text tone="meta" numberOfLines={1} style={typeStyle('statLabel')}>
            {label}
          </Text>
        </View>
      ))}
    </View>
  );
}

function Waiting({ communityId }: { communityId: string }) {
  const { c } = useTheme();
  const { home } = useStrings().shell;
  const router = useWarmRouter();
  const today = useToday(communityId).data;
  const reported = useQuery(communityReportsQuery(communityId)).data;
  const reports = reported?.length ?? 0;
  const held = today?.heldForReview ?? 0;
  const joins = today?.pendingJoinRequests ?? 0;
  const waiting = held + reports + joins;
  // Nothing waits only once that is known.
  const cells = [
    { value: today ? String(held) : '–', label: home.heldPosts, accent: true },
    { value: reported ? String(reports) : '–', label: home.reportsN(reports) },
    { value: today ? String(joins) : '–', label: home.joinAsks },
  ];
  return (
    <>
      <ModerateStats cells={cells} inset={c.inset} />
      <Button
        small
        kitIcon="shield"
        title={waiting > 0 ? home.reviewN(waiting) : home.reviewNone}
        onPress={() => router.push(toHref(`/(app)/community/${communityId}/moderation-queue`))}
      />
    </>
  );
}

/** For those who look after orders. */
function ToSend({ communityId }: { communityId: string }) {
  const { need } = useStrings().creatorMenu;
  const router = useWarmRouter();
  const mayPack = useMay(communityId)('orders.manage');
  const orders = useQuery({ ...manageOrdersQuery(communityId, 'new'), enabled: mayPack }).data?.counts.new;
  const work = useToday(communityId).data?.workWaiting;
  const rows = [
    { kind: 'orders', icon: 'box', count: orders },
    { kind: 'work', icon: 'pen', count: work },
  ] as const;
  return rows.map(({ kind, icon, count }) => {
    const href = todoHref(kind, communityId, 'new');
    return count && href ? (
      <Button
        key={kind}
        small
        variant="secondary"
        kitIcon={icon}
        title={need[kind].title(count)}
        onPress={() => router.push(href)}
      />
    ) : null;
  });
}

export function ModerateCard({ community }: { community: MyCommunity }) {
  const { home } = useStrings().shell;
  return (
    <StaffCard community={community} meta={home.moderatorFor(community.creatorName)}>
      <Waiting communityId={community.id} />
      <ToSend communityId={community.id} />
    </StaffCard>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: 8 },
  /** Each as wide as its label needs: the Hindi ones differ much. */
  tile: { flexGrow: 1, flexShrink: 1, borderRadius: 14, padding: 12, gap: 2 },
});
