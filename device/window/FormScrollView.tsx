import type { ScrollViewProps } from 'react-native';
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';

const KEYBOARD_GAP = 24;

export interface FormScrollViewProps extends ScrollViewProps {
  /** The height of what stands between the form and the keyboard. */
  below?: number;
  ref?: React.Ref<KeyboardAwareScrollViewRef>;
}

/** The scroller of a long form: the field in focus stays above the keyboard. */
export const FormScrollView = ({ below = 0, ...rest }: FormScrollViewProps) => (
  <KeyboardAwareScrollView bottomOffset={KEYBOARD_GAP + below} {...rest} />
);
