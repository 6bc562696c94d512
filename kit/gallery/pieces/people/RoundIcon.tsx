/*
 * Draws a round button with a single icon, in a solid or a soft look. `SolidIcon` and `RoundIcon`
 * only choose the colours and the icon size, then pass their props on to `RoundButton`, which does
 * the drawing and wires up the press.
 */
import { StyleSheet } from 'react-native';

import type { IconName } from '../../../icons/glyphNames';
import { Icon } from '../../../icons/Icon';
import { KitIcon } from '../../../icons/KitIcon';
import type { KitIconName } from '../../../icons/kitIcons';
import { Press } from '../../../press/Press';
import { useTheme } from '../../../theme/useTheme';

interface RoundButtonProps {
  /**
   * Wins over `icon` when both are given; with neither, the circle stays empty.
   */
  kitIcon?: KitIconName;
  icon?: IconName;
  /**
   * Serves as the accessibility label and isn't drawn, so it has to say what the icon alone can't.
   */
  label: string;
  onPress?: () => void;
}

function RoundButton({
  look,
  ...props
}: RoundButtonProps & { look: { fill: string; ink: string; size: number } }) {
  const { kitIcon, icon, label, onPress } = props;
  // The slop of 4 on each side widens the touch area from 36 to 44 without changing the drawn
  // circle.
  return (
    <Press
      feel="round"
      role="button"
      accessibilityLabel={label}
      hitSlop={4}
      onPress={onPress}
      style={[styles.button, { backgroundColor: look.fill }]}
    >
      {kitIcon ? (
        <KitIcon name={kitIcon} size={look.size} color={look.ink} />
      ) : icon ? (
        <Icon name={icon} size={look.size} color={look.ink} />
      ) : null}
    </Press>
  );
}

export function SolidIcon(props: RoundButtonProps) {
  const { c } = useTheme();
  return <RoundButton {...props} look={{ fill: c.primarySolid, ink: '#FFFFFF', size: 18 }} />;
}

export function RoundIcon(props: RoundButtonProps) {
  const { c } = useTheme();
  return <RoundButton {...props} look={{ fill: c.primarySoft, ink: c.primaryStrong, size: 17 }} />;
}

const styles = StyleSheet.create({
  button: {
    width: 36,
    height: 36,
    borderRadius: 18,
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
