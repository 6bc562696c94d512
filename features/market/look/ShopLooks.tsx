import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { LookTile } from '@/features/niche/look/LookTile';
import { useLookPosts } from '@/features/niche/look/useLookPosts';
import { Strip } from '@/kit/layout/Strip';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { gap } from '@/kit/theme/sizes';

import { postsLooks } from '../nicheShop';
import { useCommunityLookup } from '../orders/useCommunityLookup';

const NEWEST = 10;

/** The community's newest looks, side by side in its shop. */
export function ShopLooks({ communityId }: { communityId: string }) {
  const { title } = useStrings().nicheA.looks;
  const niche = useCommunityLookup()(communityId)?.niche;
  const looks = useLookPosts(communityId, postsLooks(niche)).data;
  if (!looks?.length) return null;
  return (
    <>
      <SectionLabel parentGap={gap.block} text={title} />
      <Strip gap={gap.block} contentContainerStyle={styles.tiles}>
        {looks.slice(0, NEWEST).map((post) => (
          <View key={post.id} style={styles.place}>
            <LookTile tall communityId={communityId} post={post} />
          </View>
        ))}
      </Strip>
    </>
  );
}

const styles = StyleSheet.create({
  tiles: { paddingBottom: 8 },
  place: { width: 173, flexDirection: 'row' },
});
