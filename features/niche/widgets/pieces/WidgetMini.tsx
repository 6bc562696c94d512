import { Button } from '@/kit/buttons/Button';
import type { KitIconName } from '@/kit/icons/kitIcons';

interface WidgetMiniProps {
  title: string;
  icon?: KitIconName;
  solid?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

export const WidgetMini = ({ title, icon, solid = false, disabled = false, onPress }: WidgetMiniProps) => (
  <Button
    variant="mini"
    on="card"
    miniTone={solid ? 'p' : 'soft'}
    title={title}
    kitIcon={icon}
    disabled={disabled}
    onPress={onPress}
  />
);
