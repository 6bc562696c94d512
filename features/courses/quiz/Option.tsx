import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { SelectTile } from '@/kit/choices/SelectTile';
import { Icon } from '@/kit/icons/Icon';
import { Text } from '@/kit/text/Text';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

interface OptionProps {
  label: string;
  chosen: boolean;
  verdict?: 'right' | 'wrong';
  onPress?: () => void;
}

/** One of a question's answers. */
export function Option({ label, chosen, verdict, onPress }: OptionProps) {
  const { c } = useTheme();
  const { quiz } = useStrings().lesson;
  if (!verdict) return <SelectTile title={label} selected={chosen} onPress={onPress} />;
  const isRight = verdict === 'right';
  const color = isRight ? c.mint.ink : c.red.ink;
  return (
    <View style={[styles.row, { backgroundColor: c.sheet }]}>
      <Icon name={isRight ? 'check-circle' : 'x-circle'} size={20} color={color} />
      <Text variant="rowTitle" style={styles.label}>
        {label}
      </Text>
      <Text variant="caption" style={{ color }}>
        {isRight ? quiz.correct : quiz.wrong}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: radius.md,
  },
  label: { flex: 1 },
});
