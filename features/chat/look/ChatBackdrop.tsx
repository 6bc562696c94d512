import { StyleSheet, View } from 'react-native';

import { Grad } from '@/kit/pictures/Grad';
import { rgba } from '@/kit/theme/colour';

import { useChatColours } from '@/kit/chat/useChatColours';
import { useChatLook } from '@/kit/chat/useChatLook';

/** The page behind the rows of a chat, with a breath of the community's colour at its ends. */
export function ChatBackdrop() {
  const { page, dark } = useChatLook();
  const { accent } = useChatColours();
  const fade = [rgba(accent, dark ? 0.1 : 0.07), rgba(accent, 0)] as const;
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: page, pointerEvents: 'none' }]}>
      <View style={[styles.fade, { top: 0 }]}>
        <Grad colors={fade} angle={180} />
      </View>
      <View style={[styles.fade, { bottom: 0 }]}>
        <Grad colors={fade} angle={0} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fade: { position: 'absolute', left: 0, right: 0, height: 200 } });
