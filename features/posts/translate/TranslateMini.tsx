import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';
import { useTheme } from '@/kit/theme/useTheme';

import type { PostTranslation } from './useTranslatePost';

interface TranslateMiniProps {
  tr: PostTranslation;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Turns a post's translation on and off. */
export function TranslateMini({ tr, style, textStyle }: TranslateMiniProps) {
  const { c } = useTheme();
  const { showOriginal, translate } = useStrings().chatLines.translating;
  if (!tr.can) return null;
  const label = tr.shown ? showOriginal : translate;
  return (
    <Press
      role="button"
      accessibilityLabel={label}
      hitSlop={6}
      onPress={tr.toggle}
      style={[styles.mini, style, { backgroundColor: c.primarySoft }]}
    >
      {tr.shown ? null : <KitIcon name="globe" size="xs" color={c.primaryStrong} />}
      <ScaledText numberOfLines={1} style={[textStyle, { color: c.primaryStrong }]}>
        {tr.loading ? '…' : label}
      </ScaledText>
    </Press>
  );
}

const styles = StyleSheet.create({ mini: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
