import { StyleSheet, View } from 'react-native';

import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { Grad } from '@/kit/pictures/Grad';
import { Img } from '@/kit/pictures/Img';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

interface CourseCoverProps {
  coverAssetId?: string | null;
  id: string;
  size?: number;
  icon?: IconName;
  /** The icon stands in a badge, also over a picture. */
  corner?: boolean;
}

export function CourseCover({
  coverAssetId,
  id,
  size = 64,
  icon = 'book-open',
  corner = false,
}: CourseCoverProps) {
  const { c } = useTheme();
  const art = (
    <View style={styles.art}>
      <Grad colors={c.gradient} />
      {corner ? null : <Icon name={icon} size={22} color="#FFFFFF" />}
    </View>
  );
  return (
    <View style={[styles.cover, { width: size, height: size, backgroundColor: c.inset }]}>
      {coverAssetId ? (
        <Img
          uri={publicAssetUrl(coverAssetId)}
          w={size}
          h={size}
          recyclingKey={id}
          fallback={art}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        art
      )}
      {corner ? (
        <View style={styles.badge}>
          <Icon name={icon} size={18} color="#FFFFFF" />
        </View>
      ) : null}
    </View>
  );
}

const centred = { position: 'absolute', alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  cover: { borderRadius: 14, overflow: 'hidden', flexShrink: 0 },
  art: { ...centred, inset: 0 },
  badge: {
    ...centred,
    left: 6,
    bottom: 6,
    width: 28,
    height: 28,
    borderRadius: 9,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
});
