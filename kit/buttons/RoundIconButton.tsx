import { TopButton } from './TopButton';
import { type AnyIconName, isKitIcon } from '../icons/AnyIcon';

interface RoundIconButtonProps {
  icon: AnyIconName;
  label: string;
  onPress: () => void;
}

/** A top button with an icon of either set. */
export const RoundIconButton = ({ icon, ...button }: RoundIconButtonProps) =>
  isKitIcon(icon) ? <TopButton kitIcon={icon} {...button} /> : <TopButton icon={icon} {...button} />;
