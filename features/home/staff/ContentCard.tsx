import { StyleSheet, View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Button } from '@/kit/buttons/Button';

import { OtherWork } from '../rows/OtherWork';
import { OpenManage } from './OpenManage';
import { StaffCard } from './StaffCard';

export function ContentCard({ community }: { community: MyCommunity }) {
  const { home } = useStrings().shell;
  const router = useWarmRouter();
  return (
    <StaffCard community={community} meta={home.contentManagerFor(community.creatorName)}>
      <View style={styles.buttons}>
        <View style={styles.button}>
          <Button
            small
            kitIcon="edit"
            title={home.writePost}
            onPress={() => router.push(`/(app)/community/${community.id}/new-post`)}
          />
        </View>
        <View style={styles.button}>
          <OpenManage communityId={community.id} />
        </View>
      </View>
      <OtherWork communityId={community.id} />
    </StaffCard>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { flexGrow: 1 },
});
