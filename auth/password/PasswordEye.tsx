/*
 * Draws the button that switches a password between hidden and readable; the field that owns the
 * state passes it in.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Icon } from '@/kit/icons/Icon';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

/** Shows what was typed, or hides it again. */
export function PasswordEye({ shown, onToggle }: { shown: boolean; onToggle: () => void }) {
  const { c } = useTheme();
  const { showPassword, hidePassword } = useStrings().signIn;
  // Icon and label name what a press will do, not the present state. The slop widens the 22 icon
  // to 22 + 2 × 11 = 44.
  return (
    <Press
      role="button"
      feel="control"
      aria-label={shown ? hidePassword : showPassword}
      hitSlop={11}
      onPress={onToggle}
    >
      {shown ? (
        <Icon name="eye-off" size={22} color={c.meta} />
      ) : (
        <KitIcon name="eye" size={22} color={c.meta} />
      )}
    </Press>
  );
}
