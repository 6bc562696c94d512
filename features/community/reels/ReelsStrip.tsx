import { useRouter } from 'expo-router';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { Reel } from '@/contract/reels';
import { useStrings } from '@/core/locale/useStrings';
import { compact } from '@/features/reels/reelWords';
import { useBleed } from '@/kit/layout/useBleed';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { useWideKind } from '@/kit/layout/windowKind';
import { Grad } from '@/kit/pictures/Grad';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Skeleton, upTo } from '@/kit/states/Skeleton';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { pageX } from '@/kit/theme/sizes';
import { fs } from '@/kit/theme/typeSizes';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { NicheCover } from '@/shell/covers/NicheCover';
import { toHref } from '@/shell/toHref';

import { FinalRow } from '../places/FinalRow';
import type { ReelList } from './useCommunityReelList';

const MOST_TILES = 10;
/** So many fill a phone's width; fewer keep their size, more scroll. */
const SIDE_BY_SIDE = 3;

interface ReelsStripProps {
  communityId: string;
  creator: boolean;
  creatorName: string;
  communityName: string;
  list: ReelList;
  /** The strip reaches the page's edges. */
  bleed?: boolean;
  /** The community's cover: it lies under reels without a picture. */
  bannerKey?: string | null;
}

function Banner({ communityId, bannerKey }: Pick<ReelsStripProps, 'communityId' | 'bannerKey'>) {
  const cover = <NicheCover communityId={communityId} w={240} />;
  return <Img uri={publicAssetUrl(bannerKey)} w={240} style={StyleSheet.absoluteFill} fallback={cover} />;
}

function Tile({ reel, shares, bannerKey }: { reel: Reel; shares: boolean; bannerKey?: string | null }) {
  const { page } = useStrings().community;
  const router = useRouter();
  const { id, communityId, caption = '', views, pinned, hold, playback } = reel;
  const isReady = playback.status === 'ready';
  const tag = playback.status === 'processing' ? page.preparing : pinned && page.pinned;
  return (
    <Press
      role="button"
      aria-label={page.reel(caption.split('\n', 1).join(''), views)}
      onPress={() => router.push(toHref(`/(app)/(tabs)/reels?communityId=${communityId}&reelId=${id}`))}
      style={shares ? styles.sharing : styles.tile}
    >
      <Img
        uri={playback.thumbnailUrl}
        w={112}
        h={176}
        style={StyleSheet.absoluteFill}
        fallback={<Banner communityId={communityId} bannerKey={bannerKey} />}
      />
      <Grad colors={['rgba(0,0,0,0)', 'rgba(0,0,0,0.55)']} locations={[0.6, 1]} angle={180} />
      {hold || !isReady ? <View style={styles.veil} /> : null}
      {tag ? <Text style={styles.tag}>{tag}</Text> : null}
      {hold ? (
        <View style={styles.lock}>
          <KitIcon name="lock" size={15} color={WHITE} />
        </View>
      ) : (
        <View style={styles.views}>
          <KitIcon name="playfill" size={13} color={WHITE} />
          <Text style={styles.count}>{compact(views)}</Text>
        </View>
      )}
    </Press>
  );
}

/** A community's newest reels as portrait tiles. */
export function ReelsStrip(props: ReelsStripProps) {
  const { communityId, creator, creatorName, communityName, list, bleed, bannerKey } = props;
  const { page } = useStrings().community;
  const router = useRouter();
  const isPhone = useWideKind() === 'phone';
  const edge = useBleed(bleed ? pageX : 0);
  if (list.reels.length === 0 && !list.pending)
    return (
      <Card kind="list">
        <FinalRow
          lead={
            <View style={styles.small}>
              <Banner communityId={communityId} bannerKey={bannerKey} />
              <KitIcon name="playfill" size={18} color={WHITE} />
            </View>
          }
          title={creator ? page.firstReel : page.noReels}
          meta={creator ? page.firstReelLine(communityName) : page.noReelsLine(creatorName)}
          onPress={
            creator ? () => router.push(toHref(`/(app)/community/${communityId}/reels/record`)) : undefined
          }
        />
      </Card>
    );
  const shares = isPhone && list.reels.length === SIDE_BY_SIDE;
  const tiles = list.reels.length
    ? list.reels
        .slice(0, MOST_TILES)
        .map((reel) => <Tile key={reel.id} reel={reel} shares={shares} bannerKey={bannerKey} />)
    : upTo(SIDE_BY_SIDE).map((at) => <Skeleton key={at} style={styles.tile} />);
  if (shares) return <View style={styles.row}>{tiles}</View>;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={{ marginHorizontal: -edge }}
      contentContainerStyle={[styles.row, { paddingHorizontal: edge }]}
    >
      {tiles}
    </ScrollView>
  );
}

const WHITE = '#FFFFFF';
const GLASS = 'rgba(0,0,0,0.45)';
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  tile: { width: 112, height: 176, borderRadius: 14, overflow: 'hidden' },
  sharing: { flex: 1, aspectRatio: 28 / 39, borderRadius: 16, overflow: 'hidden' },
  small: { ...centred, width: 48, height: 64, borderRadius: 12, overflow: 'hidden' },
  veil: { position: 'absolute', inset: 0, backgroundColor: 'rgba(0,0,0,0.4)' },
  tag: {
    ...typeStyle('micro'),
    position: 'absolute',
    top: 6,
    left: 6,
    paddingVertical: 3,
    paddingHorizontal: 7,
    borderRadius: 9,
    color: WHITE,
    backgroundColor: GLASS,
  },
  lock: {
    ...centred,
    position: 'absolute',
    left: 8,
    bottom: 8,
    width: 28,
    height: 28,
    borderRadius: 14,
    backgroundColor: GLASS,
  },
  views: { position: 'absolute', left: 10, bottom: 6, flexDirection: 'row', alignItems: 'center', gap: 4 },
  count: { fontFamily: font.rn.bold, fontSize: fs.meta, lineHeight: 22, color: WHITE },
});
