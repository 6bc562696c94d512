import type { AccessibilityState, AccessibilityValue } from 'react-native';

/** The phone's records of states and values, in the names that browsers read. Only a button is told as pressed. */
export const ariaState = (
  role: string | undefined,
  state?: AccessibilityState,
  value?: AccessibilityValue,
) => ({
  ...(state?.selected !== undefined && {
    [role === 'button' ? 'aria-pressed' : 'aria-selected']: state.selected,
  }),
  ...(state?.checked !== undefined && { 'aria-checked': state.checked }),
  ...(state?.disabled !== undefined && { 'aria-disabled': state.disabled }),
  ...(state?.expanded !== undefined && { 'aria-expanded': state.expanded }),
  ...(state?.busy !== undefined && { 'aria-busy': state.busy }),
  ...(value && {
    'aria-valuemin': value.min,
    'aria-valuemax': value.max,
    'aria-valuenow': value.now,
    'aria-valuetext': value.text,
  }),
});
