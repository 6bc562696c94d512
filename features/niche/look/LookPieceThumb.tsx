import { StyleSheet, View } from 'react-native';

import { Grad } from '@/kit/pictures/Grad';
import { Img } from '@/kit/pictures/Img';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { useAsset } from '@/media/assets/useAsset';

const BOX = 52;
const WIDTH = 3 * BOX;

/** Brings the point to the middle of the box, but never shows what lies past the photo's edge. */
const offset = (point: number, length: number) =>
  Math.min(0, Math.max(BOX - length, BOX / 2 - point * length));

interface LookPieceThumbProps {
  assetId: string;
  /** Where the tag is in the whole photo, from 0 to 1. */
  x: number;
  y: number;
  /** The piece's own colour, of six digits, while the photo is not there. */
  colour?: string;
}

/** One tagged piece of a look, cut out of its photo. */
export function LookPieceThumb({ assetId, x, y, colour }: LookPieceThumbProps) {
  const { c, isDark } = useTheme();
  const asset = useAsset(assetId).data;
  const height = WIDTH / (asset?.width && asset.height ? asset.width / asset.height : 0.8);
  const paper = isDark ? c.sheet : '#FFFFFF';
  return (
    <View style={[styles.box, { backgroundColor: colour ? paper : c.inset }]}>
      {asset?.status === 'ready' ? (
        <Img
          uri={asset.downloadUrl}
          w={WIDTH}
          recyclingKey={`${assetId}-thumb`}
          fallback={null}
          style={{
            position: 'absolute',
            width: WIDTH,
            height,
            left: offset(x, WIDTH),
            top: offset(y, height),
          }}
        />
      ) : colour ? (
        <Grad colors={[`${colour}73`, colour]} angle={149} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: BOX, height: BOX, borderRadius: radius.inner, overflow: 'hidden', flexShrink: 0 },
});
