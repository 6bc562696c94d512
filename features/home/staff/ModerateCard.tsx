import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useMay } from '@/core/communities/useMay';
import { useToday } from '@/core/communities/useToday';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { communityReportsQuery } from '@/core/queries/studio';
import { Button } from '@/kit/buttons/Button';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { OtherWork } from '../rows/OtherWork';
import { OpenManage } from './OpenManage';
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

/** What waits for a decision, as far as this person may decide. */
function Waiting({ communityId }: { communityId: string }) {
  const { c } = useTheme();
  const may = useMay(communityId);
  const reviews = may('moderation.review');
  const { home } = useStrings().shell;
  const router = useWarmRouter();
  const today = useToday(communityId).data;
  const reported = useQuery({ ...communityReportsQuery(communityId), enabled: reviews }).data;
  // Reports without the post lie with zelmora.
  const reports = reported?.filter(({ message }) => message).length ?? 0;
  const held = today?.heldForReview ?? 0;
  const joins = today?.pendingJoinRequests ?? 0;
  const waiting = held + reports + joins;
  const tab = (!held && ((reports && 'reports') || (joins && 'requests'))) || 'queue';
  // Nothing waits only once that is known.
  const posts = [
    { value: today ? String(held) : '–', label: home.heldPosts, accent: true },
    { value: reported ? String(reports) : '–', label: home.reportsN(reports) },
  ];
  const people = { value: today ? String(joins) : '–', label: home.joinAsks };
  const cells = [...(reviews ? posts : []), ...(may('members.manage') ? [people] : [])];
  return (
    <>
      <ModerateStats cells={cells} inset={c.inset} />
      <Button
        small
        kitIcon="shield"
        title={waiting > 0 ? home.reviewN(waiting) : home.reviewNone}
        onPress={() => router.push(toHref(`/(app)/community/${communityId}/moderation-queue?tab=${tab}`))}
      />
    </>
  );
}

export function ModerateCard({ community }: { community: MyCommunity }) {
  const { home } = useStrings().shell;
  const may = useMay(community.id);
  // Who packs parcels, or writes courses, has nothing to decide here.
  const decides = may('moderation.review') || may('members.manage');
  return (
    <StaffCard community={community} meta={home.moderatorFor(community.creatorName)}>
      {decides ? <Waiting communityId={community.id} /> : null}
      <OtherWork besideDesk communityId={community.id} />
      {decides ? null : <OpenManage communityId={community.id} />}
    </StaffCard>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: 8 },
  /** Each as wide as its label needs: the Hindi ones differ much. */
  tile: { flexGrow: 1, flexShrink: 1, borderRadius: 14, padding: 12, gap: 2 },
});
