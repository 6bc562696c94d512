import { StyleSheet, View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Button } from '@/kit/buttons/Button';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

import { StaffCard } from './StaffCard';

export function ContentCard({ community }: { community: MyCommunity }) {
  const { home } = useStrings().shell;
  const router = useWarmRouter();
  const openManage = () => {
    useCurrentCommunity.getState().set(community.id);
    goToTab(PLACE_HREF.studio);
  };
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
          <Button small variant="secondary" title={home.openManage} onPress={openManage} />
        </View>
      </View>
    </StaffCard>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { flexGrow: 1 },
});
