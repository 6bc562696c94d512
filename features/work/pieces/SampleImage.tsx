import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { radius, space } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { openAssetUrl } from '@/media/assets/openAssetUrl';
import { useAsset } from '@/media/assets/useAsset';

interface SampleImageProps {
  id: string;
  /** Gives the box its size. */
  style?: StyleProp<ViewStyle>;
  /** A press opens the picture. */
  open?: boolean;
  w?: number;
}

export function SampleImage({ id, style, open = false, w = 400 }: SampleImageProps) {
  const { c } = useTheme();
  const { mto } = useStrings().work;
  const asset = useAsset(id).data;
  const uri = asset?.status === 'ready' ? asset.downloadUrl : undefined;
  const box = [styles.box, { backgroundColor: c.inset }, style];
  const picture = uri ? (
    <Img uri={uri} w={w} recyclingKey={id} fallback={null} style={StyleSheet.absoluteFill} />
  ) : null;
  if (!open) return <View style={box}>{picture}</View>;
  return (
    <Press
      accessibilityRole="imagebutton"
      accessibilityLabel={mto.openPhoto}
      disabled={!uri}
      onPress={() =>
        uri && void openAssetUrl(uri, { name: asset?.filename ?? 'photo', mimeType: asset?.mimeType })
      }
      style={box}
    >
      {picture}
    </Press>
  );
}

export const MtoPhotoRow = ({ ids, size = 72 }: { ids: readonly string[]; size?: number }) =>
  ids.length === 0 ? null : (
    <View style={styles.row}>
      {ids.map((id) => (
        <SampleImage key={id} id={id} open w={2 * size} style={{ width: size, height: size }} />
      ))}
    </View>
  );

const styles = StyleSheet.create({
  box: { borderRadius: radius.md, overflow: 'hidden' },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space[2] },
});
