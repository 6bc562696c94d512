import { ScrollView, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { LookTile } from '@/features/niche/look/LookTile';
import { useLookPosts } from '@/features/niche/look/useLookPosts';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { gap, pageX } from '@/kit/theme/sizes';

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
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.tiles}
      >
        {looks.slice(0, NEWEST).map((post) => (
          <View key={post.id} style={styles.place}>
            <LookTile tall communityId={communityId} post={post} />
          </View>
        ))}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  strip: { marginHorizontal: -pageX },
  tiles: { gap: gap.block, paddingHorizontal: pageX, paddingBottom: 8 },
  place: { width: 173, flexDirection: 'row' },
});
