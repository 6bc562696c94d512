import { StyleSheet, View } from 'react-native';

import { Grad } from '../pictures/Grad';
import { rgba } from '../theme/colour';
import { type Theme, useTheme } from '../theme/useTheme';

interface PageGlowProps {
  /** Moves the upper part down, below a bar. */
  shift?: number;
  /** Leaves out the lower part when false. */
  bottom?: boolean;
  /** Its colours, where they are not those of the screen around it. */
  look?: Theme;
}

/** A breath of the community's colour behind a page. */
export function PageGlow({ shift = 0, bottom = true, look }: PageGlowProps) {
  const here = useTheme();
  const { c, isDark } = look ?? here;
  const colours = (strength: number) => [rgba(c.primarySolid, strength), rgba(c.primarySolid, 0)];
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, styles.clip]}>
      <View style={[styles.band, { top: shift, height: 300 }]}>
        <Grad colors={colours(isDark ? 0.16 : 0.07)} angle={180} />
      </View>
      {bottom ? (
        <View style={[styles.band, { bottom: 0, height: 220 }]}>
          <Grad colors={colours(isDark ? 0.08 : 0.04)} angle={0} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  clip: { overflow: 'hidden', pointerEvents: 'none' },
  band: { position: 'absolute', left: 0, right: 0 },
});
