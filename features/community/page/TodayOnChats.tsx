import { StyleSheet, View } from 'react-native';

import type { NicheKey } from '@/contract/niche';
import type { CommunityRole } from '@/core/communities/MyCommunity';
import { awaitedPart } from '@/core/paint/awaitedPart';
import { pageX } from '@/kit/theme/sizes';

const NicheWidget = awaitedPart(
  async () => (await import('@/features/niche/widgets/NicheWidget')).NicheWidget,
);

const WIDGET_NICHES: ReadonlySet<NicheKey | null> = new Set(['ai_tools']);

interface TodayOnChatsProps {
  communityId: string;
  niche: NicheKey | null;
  role: CommunityRole;
}

export function TodayOnChats(props: TodayOnChatsProps) {
  if (!WIDGET_NICHES.has(props.niche)) return null;
  return (
    <View id="community-today" style={styles.block}>
      <NicheWidget {...props} />
    </View>
  );
}

const styles = StyleSheet.create({ block: { marginHorizontal: -pageX, marginTop: -12, marginBottom: 8 } });
