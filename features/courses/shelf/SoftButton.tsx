import { StyleSheet } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

interface SoftButtonProps {
  kitIcon: KitIconName;
  title: string;
  onPress: () => void;
}

/** The way on from a card. */
export function SoftButton({ kitIcon, title, onPress }: SoftButtonProps) {
  const { c } = useTheme();
  return (
    <Press role="button" onPress={onPress} style={[styles.button, { backgroundColor: c.primarySoft }]}>
      <KitIcon name={kitIcon} size={19} color={c.primaryStrong} />
      <Text numberOfLines={1} weight="bold" style={[styles.title, { color: c.primaryStrong }]}>
        {title}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 40,
    borderRadius: 14,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 14,
  },
  title: { flexShrink: 1 },
});
