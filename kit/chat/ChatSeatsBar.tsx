import { StyleSheet, View } from 'react-native';

import { Grad } from '../pictures/Grad';
import { CHAT } from '../theme/chatLook';
import { useTheme } from '../theme/useTheme';

/** How full an event or a class is. */
export function ChatSeatsBar({ value, label }: { value: number; label: string }) {
  const { c } = useTheme();
  const share = Math.min(1, Math.max(0, value)) * 100;
  return (
    <View
      accessible
      role="progressbar"
      accessibilityLabel={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(share)}
      style={[styles.track, { backgroundColor: c.track }]}
    >
      <View style={[styles.fill, { width: `${share}%` }]}>
        <Grad colors={CHAT.seats} angle={90} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 6, borderRadius: 3, overflow: 'hidden' },
  fill: { height: 6, borderRadius: 3, overflow: 'hidden' },
});
