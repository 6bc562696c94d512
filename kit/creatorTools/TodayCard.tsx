import { StyleSheet, View } from 'react-native';

import { surfaceOf } from '../cards/surfaceOf';
import { Press } from '../press/Press';
import { radius } from '../theme/sizes';
import { useTheme } from '../theme/useTheme';
import { StatGrid, type StatGridProps } from './StatGrid';

interface TodayCardProps extends StatGridProps {
  onPress?: () => void;
  /** What a screen reader says of a card that can be pressed. */
  label?: string;
}

/** A row of figures on a card of its own. */
export function TodayCard({ onPress, label, ...grid }: TodayCardProps) {
  const { c } = useTheme();
  const style = [styles.card, surfaceOf(c, false)];
  if (!onPress)
    return (
      <View style={style}>
        <StatGrid {...grid} />
      </View>
    );
  return (
    <Press feel="wide" role="button" aria-label={label} onPress={onPress} style={style}>
      <StatGrid {...grid} />
    </Press>
  );
}

const styles = StyleSheet.create({ card: { borderRadius: radius.lg, borderCurve: 'continuous' } });
