/*
 * Shows a picture at 44 by 44, or an icon circle of the same size when there is no address. The
 * circle is also the picture's fallback, so the row keeps its layout either way.
 */
import { StyleSheet } from 'react-native';

import { KindCircle } from '@/kit/icons/KindCircle';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Img } from '@/kit/pictures/Img';
import { useTheme } from '@/kit/theme/useTheme';

/** The picture of what is rated. */
export function RateThumb({ uri, icon }: { uri?: string | null; icon: KitIconName }) {
  const { c } = useTheme();
  const circle = <KindCircle hue={c.primarySolid} icon={icon} size={44} />;
  return uri ? <Img uri={uri} w={44} h={44} style={styles.picture} fallback={circle} /> : circle;
}

const styles = StyleSheet.create({ picture: { width: 44, height: 44, borderRadius: 12 } });
