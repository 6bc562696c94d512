import { StyleSheet, View } from 'react-native';

import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { radius } from '@/kit/theme/sizes';

const BARS = ['#4285F4', '#34A853', '#FBBC04', '#EA4335'];

export const WalletBadge = ({
  title,
  busy,
  onPress,
}: {
  title: string;
  busy: boolean;
  onPress: () => void;
}) => (
  <Press
    feel="wide"
    role="button"
    aria-label={title}
    disabled={busy}
    onPress={() => onPress()}
    style={[styles.badge, busy && styles.busy]}
  >
    <View style={styles.mark}>
      {BARS.map((backgroundColor) => (
        <View key={backgroundColor} style={[styles.bar, { backgroundColor }]} />
      ))}
    </View>
    <Text variant="rowTitle" weight="bold" numberOfLines={1} style={styles.title}>
      {title}
    </Text>
  </Press>
);

const styles = StyleSheet.create({
  badge: {
    minHeight: 48,
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderRadius: radius.pill,
    backgroundColor: '#1F1F1F',
  },
  busy: { opacity: 0.85 },
  mark: { gap: 1 },
  bar: { width: 22, height: 4, borderRadius: 2 },
  title: { color: '#FFFFFF', flexShrink: 1 },
});
