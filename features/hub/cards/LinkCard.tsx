import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { useTheme } from '@/kit/theme/useTheme';

import { CardWords, HubCard } from './HubCard';
import { IconSquare } from './IconSquare';

interface LinkCardProps {
  icon: IconName;
  title: string;
  line?: string | null;
  onPress: () => void;
}

export function LinkCard({ icon, title, line, onPress }: LinkCardProps) {
  const { c } = useTheme();
  return (
    <HubCard label={title} onPress={onPress}>
      <IconSquare icon={icon} />
      <CardWords title={title} line={line} />
      <Icon name="chevron-right" size={18} color={c.meta} />
    </HubCard>
  );
}
