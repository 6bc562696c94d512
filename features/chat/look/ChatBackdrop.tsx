import { StyleSheet, View } from 'react-native';

import { Grad } from '@/kit/Grad';
import { rgba } from '@/kit/theme/colour';

import { useChatColours } from './useChatColours';
import { useChatLook } from './useChatLook';

/** The page behind the rows of a chat, with a breath of the community's colour at its ends. */
export function ChatBackdrop() {
  const { page, dark } = useChatLook();
  const { accent } = useChatColours();
  const fade = [rgba(accent, dark ? 0.1 : 0.07), rgba(accent, 0)] as const;
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: page, pointerEvents: 'none' }]}>
      <Grad colors={fade} angle={180} style={styles.top} />
      <Grad colors={fade} angle={0} style={styles.bottom} />
    </View>
  );
}

const HEIGHT = 180;
const styles = StyleSheet.create({
  top: { bottom: undefined, height: HEIGHT },
  bottom: { top: undefined, height: HEIGHT },
});
