import { StyleSheet, View } from 'react-native';

import { chatColoursFor } from '@/kit/chat/chatColours';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useCommunityColour } from '@/kit/theme/useTheme';

import { dayRange, monthOf } from '../cardDates';

/** The days of a stay, over the corner of its photo. The tile is white in the dark, too, and takes the inks for white. */
export function V7RangeTile({ startsAt, endsAt }: { startsAt: string; endsAt?: string | null }) {
  const { tintInk } = chatColoursFor(useCommunityColour(), false);
  return (
    <View style={styles.tile}>
      <ScaledText style={[styles.month, { color: tintInk }]}>{monthOf(startsAt).toUpperCase()}</ScaledText>
      <ScaledText style={styles.days}>{dayRange(startsAt, endsAt)}</ScaledText>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    position: 'absolute',
    top: 10,
    left: 10,
    minWidth: 48,
    paddingHorizontal: 10,
    paddingVertical: 6,
    alignItems: 'center',
    borderRadius: 12,
    backgroundColor: '#FFFFFF',
  },
  month: { ...typeStyle('micro'), fontFamily: font.rn.bold },
  days: { ...typeStyle('title'), fontFamily: font.rn.extrabold, color: '#0D111C' },
});
