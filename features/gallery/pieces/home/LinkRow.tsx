/*
 * Draws a row with a tinted icon, a title, up to two lines of small text and a mini button. The
 * row and the button share one onPress, so the caller can't tell them apart; act is the button's
 * text, not a handler.
 */
import { Button } from '@/kit/buttons/Button';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

interface LinkRowProps {
  icon: KitIconName;
  title: string;
  meta: string;
  act: string;
  onPress: () => void;
}

export function LinkRow({ icon, title, meta, act, onPress }: LinkRowProps) {
  const { c } = useTheme();
  return (
    <Row
      leading={<KitIcon name={icon} size={22} color={c.primary} />}
      title={title}
      meta={
        <Text variant="rowSub" tone="meta" numberOfLines={2}>
          {meta}
        </Text>
      }
      right={<Button variant="mini" title={act} onPress={onPress} />}
      onPress={onPress}
    />
  );
}
