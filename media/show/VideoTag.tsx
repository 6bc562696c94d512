/*
 * Draws a small label in a lower corner of a film, with an optional film icon before the words.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Icon } from '@/kit/icons/Icon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

interface VideoTagProps {
  /**
   * Serves as the name of the style property too: "left" becomes left: 10, "right" becomes right:
   * 10.
   */
  side: 'left' | 'right';
  /** Says that it is a film. */
  named?: boolean;
  /** Has the mark of films. */
  marked?: boolean;
  /**
   * Ignored when named is set, as the translated word for a film takes its place. The icon follows
   * named unless marked says otherwise.
   */
  text?: string;
}

/** A word in a corner of a film. */
export function VideoTag({ side, named = false, marked = named, text }: VideoTagProps) {
  const { videoTag } = useStrings().chatMedia;
  return (
    <View style={[styles.tag, { [side]: 10 }]}>
      {marked ? <Icon name="video" size={11} color="#FFFFFF" /> : null}
      <Text style={[typeStyle('badge'), styles.text]}>{named ? videoTag : text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    position: 'absolute',
    bottom: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 7,
    paddingVertical: 3,
    borderRadius: 8,
    backgroundColor: 'rgba(13,17,28,0.6)',
  },
  text: { color: '#FFFFFF', fontVariant: ['tabular-nums'] },
});
