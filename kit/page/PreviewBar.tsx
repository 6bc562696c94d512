/*
 * Draws a strip in the solid primary colour with an eye, a label and a button. It holds no state:
 * a press calls onExit, and closing the preview is up to the caller.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';

import { Button } from '../buttons/Button';
import { KitIcon } from '../icons/KitIcon';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface PreviewBarProps {
  label: string;
  onExit: () => void;
  topInset?: number;
}

/** Over a page that a creator sees as a member would. */
export function PreviewBar({ label, onExit, topInset = 0 }: PreviewBarProps) {
  const { c } = useTheme();
  const { previewExit } = useStrings().uiKit;
  // The inset is added to the bar's own 6, so an inset of 47 gives 53: the colour fills the space
  // above while the content stays below it.
  return (
    <View style={[styles.bar, { paddingTop: topInset + 6, backgroundColor: c.primarySolid }]}>
      <KitIcon name="eye" size="s" color="#FFFFFF" />
      <Text numberOfLines={1} style={[typeStyle('mini'), styles.label]}>
        {label}
      </Text>
      <Button variant="mini" miniTone="w" title={previewExit} onPress={onExit} exactHeight={32} />
    </View>
  );
}

/**
 * The label's flex takes the width that icon and button leave, which holds the button at the end
 * of the bar.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingBottom: 6 },
  label: { flex: 1, color: '#FFFFFF' },
});
