/*
 * Draws a labelled list of icon rows, cut to a maximum, with a line below that counts the rest.
 * Sizes follow the compact setting of the surrounding card, and colours follow the theme and the
 * chat.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useChatColours } from '@/kit/chat/useChatColours';
import { V8Icon } from '@/kit/chat/V8Icon';
import { ScaledText } from '@/kit/text/ScaledText';
import { useTheme } from '@/kit/theme/useTheme';

import { useHubCompact } from '../../frame/hubVariant';
import { HubKicker } from '../text/HubHead';
import { HubSection } from '../text/HubSection';
import { useV8Ink } from '../useV8Ink';
import { V8 } from '../V8';
import type { V8Way } from './V8Facts';

interface V8WaysProps {
  label: string;
  rows: readonly V8Way[];
  max?: number;
}

/**
 * The order of rows matters, because the cut is made from the end: six rows with the default max
 * show the first four, and the last line counts 2. Text is the key of a row, so no two shown rows
 * may read the same.
 */
export function V8Ways({ label, rows, max = 4 }: V8WaysProps) {
  const { c } = useTheme();
  const { tintInk } = useChatColours();
  const { meta } = useV8Ink();
  const compact = useHubCompact();
  const { offers } = useStrings();
  // Without rows the label goes too. The check follows the hooks, so their order holds when rows
  // arrive later.
  if (!rows.length) return null;
  return (
    <HubSection gap={0}>
      <HubKicker parts={[label]} />
      {rows.slice(0, max).map(({ icon, text, end }) => (
        <View key={text} style={styles.row}>
          <V8Icon name={icon} size={18} color={tintInk} />
          <ScaledText
            numberOfLines={2}
            style={[compact ? V8.wayChat : V8.way, styles.text, { color: c.ink }]}
          >
            {text}
          </ScaledText>
          {end ? (
            <ScaledText numberOfLines={1} style={[V8.wayNote, styles.end, { color: meta }]}>
              {end}
            </ScaledText>
          ) : null}
        </View>
      ))}
      {rows.length > max ? (
        <ScaledText style={[V8.more, styles.more, { color: meta }]}>
          {offers.hubV8C.more(rows.length - max)}
        </ScaledText>
      ) : null}
    </HubSection>
  );
}

/**
 * The 28 of the last line is the icon's 18 plus the gap of 10, which sets it flush with the row
 * texts. Change them together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingTop: 8 },
  text: { flex: 1 },
  end: { maxWidth: '40%' },
  more: { marginLeft: 28, paddingTop: 8 },
});
