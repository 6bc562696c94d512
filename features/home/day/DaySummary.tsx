import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface DaySummaryProps {
  left: string;
  right?: string | null;
  progress: number | null;
  progressLabel?: string | null;
  style?: StyleProp<ViewStyle>;
}

export function DaySummary({ left, right, progress, progressLabel, style }: DaySummaryProps) {
  const { c, isDark } = useTheme();
  return (
    <View style={[styles.card, { backgroundColor: c.sheet }, style]}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={[typeStyle('row'), styles.left, { color: c.ink }]}>
          {left}
        </Text>
        {right ? (
          <Text numberOfLines={1} style={[typeStyle('meta'), styles.right, { color: c.meta }]}>
            {right}
          </Text>
        ) : null}
      </View>
      {progress === null ? null : (
        <ProgressBar
          value={progress}
          trackColor={isDark ? c.inset : c.primarySoft}
          accessibilityLabel={progressLabel ?? undefined}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 16, padding: 12, marginBottom: 8, gap: 10 },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  left: { flex: 1 },
  right: { flexShrink: 0 },
});
