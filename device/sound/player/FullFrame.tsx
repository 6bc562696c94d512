import type { ReactNode } from 'react';
import { Modal, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export interface FullFrameProps {
  isFull: boolean;
  /** The system's own way out was taken. */
  onLeave: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A frame that can take the whole screen with all that is in it. A player's own full screen shows the film alone. */
export function FullFrame({ isFull, onLeave, style, children }: FullFrameProps) {
  const { top, right, bottom, left } = useSafeAreaInsets();
  if (!isFull) return <View style={style}>{children}</View>;
  return (
    <View style={style}>
      <Modal
        statusBarTranslucent
        navigationBarTranslucent
        supportedOrientations={['portrait', 'landscape']}
        onRequestClose={onLeave}
      >
        <View style={styles.ground}>
          <View style={{ position: 'absolute', top, right, bottom, left }}>{children}</View>
        </View>
      </Modal>
    </View>
  );
}

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: '#000000' } });
