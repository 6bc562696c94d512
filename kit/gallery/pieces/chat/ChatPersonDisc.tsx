import { StyleSheet, View } from 'react-native';

import { Icon } from '../../../icons/Icon';

import { textHash } from '@/core/format/textHash';
import { useChatLook } from '../../../chat/useChatLook';

/** A nameless person in a colour that stays theirs. */
export function ChatPersonDisc({ seed, size }: { seed: string; size: number }) {
  const { personTints, personGlyph } = useChatLook();
  // The same seed keeps its tint as long as the list of tints keeps its length and order: with 8
  // tints, a hash of 21 gives index 5.
  const tint = personTints[textHash(seed) % personTints.length];
  const frame = { width: size, height: size, borderRadius: size / 2, backgroundColor: tint };
  return (
    <View style={[styles.disc, frame]}>
      <Icon name="user" size={Math.round(size * 0.5)} color={personGlyph} />
    </View>
  );
}

const styles = StyleSheet.create({ disc: { alignItems: 'center', justifyContent: 'center' } });
