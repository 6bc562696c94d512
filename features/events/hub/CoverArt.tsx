import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Grad } from '@/kit/pictures/Grad';
import { Img } from '@/kit/pictures/Img';
import { Text } from '@/kit/text/Text';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

interface CoverArtProps {
  title: string;
  kind?: string;
  icon?: KitIconName;
  height?: number;
  flat?: boolean;
  assetId?: string | null;
}

const ring = (size: number) => ({ width: size, height: size, top: -size * 0.4, right: -size * 0.3 });

/** The screen around it names the event. */
export function CoverArt({ title, kind, icon, height = 150, flat = false, assetId }: CoverArtProps) {
  const { c } = useTheme();
  return (
    <View aria-hidden style={[styles.cover, { minHeight: height }, !flat && styles.framed]}>
      <Grad colors={c.gradient} angle={135} />
      {assetId ? (
        <>
          <Img
            uri={publicAssetUrl(assetId)}
            w={600}
            h={height}
            recyclingKey={assetId}
            fallback={null}
            style={styles.picture}
          />
          <Grad colors={['rgba(0,0,0,0)', 'rgba(0,0,0,0.6)']} angle={180} />
        </>
      ) : (
        [1.3, 0.8].map((times) => <View key={times} style={[styles.ring, ring(times * height)]} />)
      )}
      <View style={icon && styles.icon}>
        {icon ? <KitIcon name={icon} size={18} color="#FFFFFF" /> : null}
      </View>
      <View>
        {kind ? (
          <Text variant="overline" style={styles.kind}>
            {kind}
          </Text>
        ) : null}
        <Text variant="heading" numberOfLines={2} style={styles.title}>
          {title}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { padding: 16, justifyContent: 'space-between', overflow: 'hidden' },
  framed: { borderRadius: radius.hero },
  picture: { position: 'absolute', inset: 0, backgroundColor: 'transparent' },
  ring: {
    position: 'absolute',
    borderRadius: radius.pill,
    borderWidth: 14,
    borderColor: 'rgba(255,255,255,0.1)',
  },
  icon: {
    width: 34,
    height: 34,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.22)',
  },
  kind: { color: 'rgba(255,255,255,0.85)' },
  title: { color: '#FFFFFF' },
});
