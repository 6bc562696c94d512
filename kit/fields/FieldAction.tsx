import { ActivityIndicator, StyleSheet } from 'react-native';

import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface FieldActionProps {
  title: string;
  onPress: () => void;
  loading?: boolean;
  icon?: KitIconName | '' | null;
}

/** A word to press in a field's label line, such as a writing aid. */
export function FieldAction({ title, onPress, loading = false, icon = 'sparkle' }: FieldActionProps) {
  const { c } = useTheme();
  const ink = c.primaryStrong;
  return (
    <Press
      role="button"
      accessibilityState={{ busy: loading, disabled: loading }}
      disabled={loading}
      hitSlop={10}
      onPress={onPress}
      style={styles.action}
    >
      {loading ? <ActivityIndicator size={14} color={ink} /> : null}
      {icon && !loading ? <KitIcon name={icon} size={14} color={ink} /> : null}
      <Text numberOfLines={1} style={[typeStyle('pill'), { color: ink }]}>
        {title}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({ action: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
