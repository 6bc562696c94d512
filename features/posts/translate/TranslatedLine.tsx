import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { PostTranslation } from './useTranslatePost';

interface TranslatedLineProps {
  tr: PostTranslation;
  /** On a ground of a strong colour. */
  color?: string;
}

/** Says under a post that AI translated it, or why it could not. */
export function TranslatedLine({ tr, color }: TranslatedLineProps) {
  const { c } = useTheme();
  const { translatedFrom } = useStrings().chatLines.translating;
  if (tr.error)
    return (
      <ScaledText role="alert" style={[typeStyle('meta'), { color: color ?? c.red.ink }]}>
        {tr.error}
      </ScaledText>
    );
  if (!tr.shown) return null;
  return (
    <View style={styles.line}>
      <KitIcon name="sparkle" size="xs" color={color ?? c.primary} />
      <ScaledText style={[typeStyle('meta'), styles.words, { color: color ?? c.meta }]}>
        {translatedFrom[tr.from]}
      </ScaledText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  words: { flexShrink: 1 },
});
