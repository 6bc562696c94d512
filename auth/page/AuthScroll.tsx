import { type ReactNode, useRef } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';

import { KeyboardAware } from '@/shell/KeyboardAware';
import { useRevealFocusedInput } from '@/shell/useRevealFocusedInput';

interface AuthScrollProps extends ScrollViewProps {
  /** Stays under the scroller and above the keyboard. */
  footer?: ReactNode;
}

/** Room under the field in focus, for its hint. */
const HINT = 28;

/** Keeps the field in focus above the keyboard. */
export function AuthScroll({ style, footer, ...rest }: AuthScrollProps) {
  const scroller = useRef(null);
  const onScroll = useRevealFocusedInput(scroller, HINT);
  return (
    <KeyboardAware style={style ?? styles.fill}>
      <ScrollView
        ref={scroller}
        style={styles.fill}
        scrollEventThrottle={16}
        onScroll={onScroll}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        {...rest}
      />
      {footer}
    </KeyboardAware>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, minHeight: 0 } });
