import { StyleSheet, View } from 'react-native';

import { SvgDrawing } from '../icons/SvgDrawing';
import { svgDocument } from '../icons/svgDocument';
import { CHAT } from '../theme/chatLook';

import { useChatLook } from './useChatLook';

const person = '<circle cx="12" cy="8" r="3.5"/><path d="M5 20a7 7 0 0 1 14 0"/>';

/** The face of a member who goes by no name of their own. */
export function V8PersonDisc() {
  const look = useChatLook();
  const ink = look.dark ? look.personGlyph : '#5F6779';
  return (
    <View style={[styles.disc, { backgroundColor: look.dark ? look.personTints[0] : '#FBE3D8' }]}>
      <SvgDrawing document={svgDocument(person, ink, 1.8)} width={18} height={18} />
    </View>
  );
}

const size = CHAT.size.memberAvatar;
const styles = StyleSheet.create({
  disc: { width: size, height: size, borderRadius: size / 2, alignItems: 'center', justifyContent: 'center' },
});
