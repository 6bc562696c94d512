import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { GlassButton } from '@/kit/buttons/GlassButton';
import { SvgDrawing } from '@/kit/icons/SvgDrawing';
import { useStatusInset } from '@/kit/layout/statusInset';
import { useBleed } from '@/kit/layout/useBleed';
import { Img } from '@/kit/pictures/Img';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

const HEIGHT = 194;

const LANDSCAPE = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 390 240" preserveAspectRatio="none">
<defs><linearGradient id="tripSky" x1="0" y1="0" x2="0" y2="1">
<stop offset="0" stop-color="#7DD3FC"/><stop offset="0.7" stop-color="#E0F2FE"/></linearGradient></defs>
<rect width="390" height="240" fill="url(#tripSky)"/>
<circle cx="300" cy="70" r="26" fill="#FDE68A"/>
<path d="M0 170L70 90L120 140L190 60L260 150L320 100L390 160V240H0Z" fill="#94A3B8"/>
<path d="M190 60L215 90L200 88L185 100L170 84ZM70 90L88 112L74 108L60 118L52 110Z" fill="#FFFFFF"/>
<path d="M0 200L90 150L170 190L250 140L390 200V240H0Z" fill="#0F766E"/>
<path d="M0 225Q120 200 220 222T390 215V240H0Z" fill="#115E59"/></svg>`;

const Landscape = ({ total }: { total: number }) => (
  <View style={[styles.landscape, { top: total - 240 }]}>
    <SvgDrawing document={LANDSCAPE} width="100%" height={240} />
  </View>
);

interface KindHeroProps {
  height: number;
  onBack: () => void;
  backLabel: string;
  background: ReactNode;
  right: ReactNode;
}

function KindHero({ height, onBack, backLabel, background, right }: KindHeroProps) {
  const inset = useStatusInset();
  const bleed = useBleed();
  const edges = bleed ? { marginHorizontal: -bleed } : styles.card;
  return (
    <View style={[styles.hero, edges, { height: height + inset, paddingTop: inset + 10 }]}>
      {background}
      <GlassButton icon="back" label={backLabel} onPress={onBack} />
      {right}
    </View>
  );
}

interface TripHeroProps {
  coverAssetId: string | null;
  onBack: () => void;
  onShare?: () => void;
}

export function TripHero({ coverAssetId, onBack, onShare }: TripHeroProps) {
  const { common, events } = useStrings();
  const { isDark } = useTheme();
  const inset = useStatusInset();
  const background = (
    <>
      {coverAssetId ? (
        <Img uri={publicAssetUrl(coverAssetId)} h={240} recyclingKey={coverAssetId} style={styles.fill} />
      ) : (
        <Landscape total={HEIGHT + inset} />
      )}
      {isDark ? <View style={[styles.fill, styles.veil]} /> : null}
    </>
  );
  const right = onShare && <GlassButton icon="shareArrow" label={events.share} onPress={onShare} />;
  return (
    <KindHero height={HEIGHT} onBack={onBack} backLabel={common.back} background={background} right={right} />
  );
}

const styles = StyleSheet.create({
  hero: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 14,
    overflow: 'hidden',
    backgroundColor: '#7DD3FC',
  },
  card: { marginTop: 16, borderRadius: radius.hero },
  fill: { position: 'absolute', inset: 0 },
  veil: { backgroundColor: 'rgba(8,12,24,0.45)' },
  landscape: { position: 'absolute', left: 0, right: 0, height: 240 },
});
