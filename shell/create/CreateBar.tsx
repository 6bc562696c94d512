import { StyleSheet, View } from 'react-native';

import { KeyboardPadded } from '@/device/window/KeyboardPadded';
import { Button } from '@/kit/buttons/Button';
import { useToastsAbove } from '@/kit/dialogs/useToastsAt';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { belowButtons, useSafeBottom } from '@/kit/layout/safeBottom';
import { useOneColumn } from '@/kit/layout/windowKind';
import { pageX } from '@/kit/theme/sizes';

interface CreateBarProps {
  title: string;
  onPress: () => void;
  icon?: KitIconName;
  accessibilityLabel?: string;
}

/** What people make on this list, always in reach at its foot. */
export function CreateBar({ title, onPress, icon = 'plus', accessibilityLabel }: CreateBarProps) {
  const column = useOneColumn();
  const clearToasts = useToastsAbove();
  return (
    <KeyboardPadded
      closed={belowButtons(useSafeBottom(), 16)}
      open={12}
      onLayout={(event) => clearToasts(event.nativeEvent.layout.height)}
      style={styles.bar}
    >
      <View style={[styles.column, column ?? styles.full]}>
        <Button
          kitIcon={icon}
          title={title}
          onPress={onPress}
          {...(accessibilityLabel && { accessibilityLabel })}
        />
      </View>
    </KeyboardPadded>
  );
}

const styles = StyleSheet.create({
  bar: { paddingTop: 12, paddingHorizontal: pageX },
  column: { alignSelf: 'center', maxWidth: '100%' },
  full: { width: '100%' },
});
