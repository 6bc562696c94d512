/*
 * Draws a row of equal bars, the first of them filled, which a screen reader meets as a single
 * image.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { upTo } from '../../../states/Skeleton';
import { useTheme } from '../../../theme/useTheme';
import { useLearnTrack } from '../../../learn/useLearnTrack';

interface LSteps4Props {
  steps: number;
  /** How many are filled. */
  on: number;
  style?: StyleProp<ViewStyle>;
}

/** The pieces of a short way. */
export function LSteps4({ steps, on, style }: LSteps4Props) {
  const { c } = useTheme();
  const track = useLearnTrack();
  // `at` counts from 0, hence `<`: with 4 steps and `on` at 2, the bars 0 and 1 are filled and the
  // label reads "2 / 4".
  return (
    <View
      accessible
      role="img"
      aria-label={`${on} / ${steps}`}
      style={[{ flexDirection: 'row', gap: 4 }, style]}
    >
      {upTo(steps).map((at) => (
        <View
          key={at}
          style={{ flex: 1, height: 5, borderRadius: 3, backgroundColor: at < on ? c.primary : track }}
        />
      ))}
    </View>
  );
}
