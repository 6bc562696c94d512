import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** Under a message that did not go out. */
export function NotSentLine({ onPress }: { onPress: () => void }) {
  const { c } = useTheme();
  return (
    <Press
      {...instantPress}
      role="button"
      hitSlop={12}
      onPress={onPress}
      style={{ alignSelf: 'flex-end', flexDirection: 'row', alignItems: 'center', gap: 6 }}
    >
      <Text numberOfLines={1} weight="bold" style={[typeStyle('meta'), { color: c.danger }]}>
        {useStrings().chatLines.chatStates.notSentLine}
      </Text>
      <KitIcon name="alert" size="s" color={c.danger} />
    </Press>
  );
}
