import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Icon } from '@/kit/icons/Icon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** In the place of a message that was deleted; `mine` in one's own bubble. */
export function DeletedMessage({ mine = false }: { mine?: boolean }) {
  const { c } = useTheme();
  const ink = mine ? 'rgba(255,255,255,0.85)' : c.meta;
  const { fontSize, lineHeight } = typeStyle('chip');
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
      <Icon name="slash" size={13} color={ink} />
      <Text style={{ fontSize, lineHeight, color: ink }}>{useStrings().chatMedia.deleted}</Text>
    </View>
  );
}
