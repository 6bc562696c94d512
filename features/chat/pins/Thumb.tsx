import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import { Img } from '@/kit/pictures/Img';
import { useTheme } from '@/kit/theme/useTheme';
import { useAsset } from '@/media/assets/useAsset';

/** A small view of a pinned picture; a film shows that it is one. */
export function Thumb({ assetId, video }: { assetId: string; video: boolean }) {
  return video ? (
    <View style={[styles.tile, styles.film]}>
      <KitIcon name="playfill" size={14} color="#FFFFFF" />
    </View>
  ) : (
    <Picture assetId={assetId} />
  );
}

function Picture({ assetId }: { assetId: string }) {
  const { c } = useTheme();
  const { data } = useAsset(assetId);
  return (
    <View style={[styles.tile, { backgroundColor: c.inset }]}>
      {data?.status === 'ready' ? (
        <Img uri={data.downloadUrl} w={48} recyclingKey={assetId} style={StyleSheet.absoluteFill} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    width: 24,
    height: 24,
    borderRadius: 6,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  film: { backgroundColor: '#1F2433' },
});
