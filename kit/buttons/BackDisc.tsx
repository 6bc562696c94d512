import { View } from 'react-native';

import { KitIcon } from '../icons/KitIcon';
import { surfaceOf } from '../cards/surfaceOf';
import { useTheme } from '../theme/useTheme';
import { BACK_STROKE } from './TopButton';

/** The way back over a cover. Its owner takes the press and names it. */
export function BackDisc() {
  const { c } = useTheme();
  return (
    <View
      style={[
        { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
        { pointerEvents: 'none' },
        surfaceOf(c, false),
      ]}
    >
      <KitIcon name="back" size={22} stroke={BACK_STROKE} color={c.ink} />
    </View>
  );
}
