/*
 * Draws one line on where the reader stands, with a round mark before it. The flag on decides the
 * mark, the text style and the text colour together, so the mark and the words cannot disagree.
 */
import { StyleSheet, View } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { V8Icon } from '@/kit/chat/V8Icon';
import { ScaledText } from '@/kit/text/ScaledText';
import { useTheme } from '@/kit/theme/useTheme';

import { useHubCompact } from '../../frame/hubVariant';
import { HubSection } from '../text/HubSection';
import { useV8Ink } from '../useV8Ink';
import { V8 } from '../V8';
import type { V8Standing } from './V8Facts';

export function V8State({ on, text }: V8Standing) {
  const { c } = useTheme();
  const { solid, tintInk } = useChatColours();
  const { meta, stepRing } = useV8Ink();
  const compact = useHubCompact();
  // Two choices make four styles: on or off, and compact or full size. An on state in a compact
  // card takes stateChat, an off state in a full one stateNo.
  const look = on ? (compact ? V8.stateChat : V8.state) : compact ? V8.stateNoChat : V8.stateNo;
  return (
    <HubSection gap={8} style={styles.row}>
      <View
        style={[
          styles.dot,
          on
            ? { backgroundColor: solid }
            : { backgroundColor: c.sheet, borderColor: stepRing, borderWidth: 2 },
        ]}
      >
        {on ? <V8Icon name="check" size={12} stroke={3} color="#FFFFFF" /> : null}
      </View>
      <ScaledText numberOfLines={2} style={[look, styles.text, { color: on ? tintInk : meta }]}>
        {text}
      </ScaledText>
    </HubSection>
  );
}

/**
 * The radius is half of the width, which makes the mark a circle. The border of the off state lies
 * inside the 20 points, so the text does not move when the state changes.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 10 },
  dot: { width: 20, height: 20, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  text: { flex: 1 },
});
