import { StyleSheet, View } from 'react-native';

import { Img } from '@/kit/pictures/Img';
import { useTheme } from '@/kit/theme/useTheme';
import { useReadyAsset } from '@/media/assets/useReadyAsset';

import type { WidgetLook } from '../WidgetItem';

const HEIGHT = 150;
const DOT = 12;

/** The box takes the photo's own shape, so that nothing is cut off and each dot lies on its piece. */
export function LookPhoto({ assetId, dots }: Pick<WidgetLook, 'assetId' | 'dots'>) {
  const { c } = useTheme();
  const { asset, url } = useReadyAsset(assetId);
  const shape = asset?.width && asset.height ? asset.width / asset.height : 0.8;
  return (
    <View
      style={[
        styles.box,
        { width: HEIGHT * Math.min(1, shape), aspectRatio: shape, backgroundColor: c.inset },
      ]}
    >
      {url ? (
        <Img uri={url} w={560} recyclingKey={assetId} contentFit="cover" style={StyleSheet.absoluteFill} />
      ) : null}
      {dots.map(({ x, y }, at) => (
        <View
          key={at}
          style={[styles.dot, { left: `${x * 100}%`, top: `${y * 100}%`, backgroundColor: c.primary }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: 14, overflow: 'hidden' },
  dot: {
    position: 'absolute',
    width: DOT,
    height: DOT,
    margin: -DOT / 2,
    borderRadius: DOT / 2,
    borderWidth: 2,
    borderColor: '#FFFFFF',
  },
});
