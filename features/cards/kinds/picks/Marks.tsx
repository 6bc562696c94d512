/*
 * Lays the labels over a pick's or a deal's picture. Both are placed absolutely, so they take no
 * room in the layout and must be rendered inside the picture's frame. The picture heights are kept
 * here because both cards share them.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';

/** In a channel, and in a chat. */
export const PICTURE_HEIGHTS = [150, 108] as const;

/** Over a pick's picture: whose pick it is, and that it is an advertisement. */
export function Marks({ first }: { first: string | null }) {
  // The advertisement mark does not depend on first, so it stays when there is no name to show.
  const { hubKinds } = useStrings().offers;
  return (
    <>
      {first ? (
        <View style={[styles.mark, styles.whose]}>
          <KitIcon name="star" size="xs" color="#B7791F" />
          <ScaledText numberOfLines={1} style={[typeStyle('mini'), styles.name]}>
            {hubKinds.pick(first)}
          </ScaledText>
        </View>
      ) : null}
      <View style={[styles.mark, styles.ad]}>
        <ScaledText style={[typeStyle('mini'), styles.white]}>{hubKinds.ad}</ScaledText>
      </View>
    </>
  );
}

/**
 * A radius of 15 is half of the 30 high mark and more than half of the 26 high one, so both have
 * fully round ends. The 65% limit keeps a long name from running under the advertisement mark.
 */
const styles = StyleSheet.create({
  mark: {
    position: 'absolute',
    top: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 10,
    borderRadius: 15,
  },
  whose: { left: 14, height: 30, maxWidth: '65%', backgroundColor: '#FFFFFF' },
  ad: { right: 14, height: 26, backgroundColor: 'rgba(13,17,28,0.6)' },
  name: { flexShrink: 1, color: '#0D111C' },
  white: { color: '#FFFFFF' },
});
