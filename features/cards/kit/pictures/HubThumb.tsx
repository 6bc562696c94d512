/*
 * A square thumbnail that shows the first thing it has: the picture, else a letter on the
 * community's gradient, else an icon on it, else the bare gradient. Corners and icon scale with
 * the size, so callers can change that alone.
 */
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Grad } from '@/kit/pictures/Grad';
import { Img } from '@/kit/pictures/Img';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';

import { useHubGradient } from './useHubGradient';

interface HubThumbProps {
  uri?: string | null;
  icon?: KitIconName;
  /**
   * Written out whole, in capitals; nothing here shortens it to one character.
   */
  letter?: string | null;
  size?: number;
  /**
   * Without it the corner is 16% of the size, rounded: 104 gives 17. The icon takes 34%, which
   * gives 35.
   */
  radius?: number;
  recyclingKey?: string;
}

export function HubThumb({ uri, icon, letter, size = 104, radius, recyclingKey }: HubThumbProps) {
  const colors = useHubGradient();
  return (
    <View
      style={[styles.thumb, { width: size, height: size, borderRadius: radius ?? Math.round(size * 0.16) }]}
    >
      {uri ? (
        <Img uri={uri} w={360} recyclingKey={recyclingKey ?? uri} style={StyleSheet.absoluteFill} />
      ) : (
        <>
          <Grad colors={colors} angle={135} />
          {letter ? (
            <ScaledText style={[typeStyle('title'), styles.letter]}>{letter.toUpperCase()}</ScaledText>
          ) : icon ? (
            <KitIcon name={icon} size={Math.round(size * 0.34)} color="#FFFFFF" cut="none" />
          ) : null}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  thumb: { alignItems: 'center', justifyContent: 'center', borderCurve: 'continuous', overflow: 'hidden' },
  letter: { color: '#FFFFFF' },
});
