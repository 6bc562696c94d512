import { type StyleProp, View, type ViewStyle } from 'react-native';

import { shareOf } from '../figures/shareOf';
import { Grad } from '../pictures/Grad';
import { useTheme } from '../theme/useTheme';
import { useLearnTrack } from './useLearnTrack';

interface LBarProps {
  /** From 0 to 1. */
  value: number;
  scarce?: boolean;
  style?: StyleProp<ViewStyle>;
}

const round = { height: 6, borderRadius: 3, overflow: 'hidden' } as const;

export function LBar({ value, scarce = false, style }: LBarProps) {
  const { c } = useTheme();
  const track = useLearnTrack();
  return (
    <View style={[round, { backgroundColor: track }, style]}>
      <View style={[round, { width: `${shareOf(value) * 100}%` }, !scarce && { backgroundColor: c.primary }]}>
        {scarce ? <Grad colors={['#FF7A4D', '#D9400F']} angle={90} /> : null}
      </View>
    </View>
  );
}
