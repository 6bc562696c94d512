/*
 * Shows up to two small labels side by side, one for the lowest price and one for the usual
 * answering time. Each appears only if it has a text.
 */
import { StyleSheet, View } from 'react-native';

import type { MediaKit } from '@/contract/brands';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Icon } from '@/kit/icons/Icon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

/** Price and answering time of a creator, on a dark ground. */
export function HeroChips({ fromPaise, replyTimeLabel }: Pick<MediaKit, 'fromPaise' | 'replyTimeLabel'>) {
  const { from } = useStrings().hubUi.work;
  // A price of null or 0 gives no text, so "from ₹0" cannot appear.
  const chips = [
    { icon: 'tag', text: fromPaise ? from(rupees(fromPaise)) : null },
    { icon: 'clock', text: replyTimeLabel },
  ] as const;
  // Without this an empty row would still take its place in the layout around it.
  if (!chips.some(({ text }) => text)) return null;
  return (
    <View style={styles.row}>
      {chips.map(({ icon, text }) =>
        text ? (
          <View key={icon} style={styles.chip}>
            <Icon name={icon} size={13} color="#FFFFFF" />
            <Text numberOfLines={1} style={[typeStyle('pill'), styles.words]}>
              {text}
            </Text>
          </View>
        ) : null,
      )}
    </View>
  );
}

/**
 * A chip is at most as wide as its row, and its words may shrink, so a long answering time is cut
 * to one line instead of running out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    minHeight: 28,
    maxWidth: '100%',
    paddingHorizontal: 10,
    borderRadius: 9,
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  words: { flexShrink: 1, color: '#FFFFFF' },
});
