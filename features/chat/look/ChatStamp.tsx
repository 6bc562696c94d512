/*
 * Centres a small chip with a day or a time in the chat. The caller makes the label and says
 * whether it is the first stamp, which only changes the space around it.
 */
import { StyleSheet, View } from 'react-native';

import { useV8Ink } from '@/features/cards/kit/useV8Ink';
import { ScaledText } from '@/kit/text/ScaledText';
import { CHAT } from '@/kit/theme/chatLook';
import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';

/** The day or the time between posts. */
export function ChatStamp({ label, first = false }: { label: string; first?: boolean }) {
  const { dayChip, dayChipInk } = useV8Ink();
  return (
    <View style={first ? styles.first : styles.later}>
      <ScaledText numberOfLines={1} style={[styles.chip, { backgroundColor: dayChip, color: dayChipInk }]}>
        {label}
      </ScaledText>
    </View>
  );
}

/**
 * Read once when the module loads, so these sizes are fixed for the life of the app.
 */
const { stampAbove, stampBelow, firstStampAbove, firstStampBelow } = CHAT.size;
/** The post above leaves this much already. */
const BELOW_POSTS = 12;
const row = { alignItems: 'center' } as const;
/**
 * A later stamp takes off the 12 points already left by the post above: a stampAbove of 20 would
 * pad by 8. The first stamp takes its space in full.
 */
const styles = StyleSheet.create({
  first: { ...row, paddingTop: firstStampAbove, paddingBottom: firstStampBelow },
  later: { ...row, paddingTop: stampAbove - BELOW_POSTS, paddingBottom: stampBelow },
  chip: {
    fontFamily: font.rn.semibold,
    fontSize: fs.chatStamp,
    lineHeight: lh.chatStamp,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 12,
    overflow: 'hidden',
  },
});
