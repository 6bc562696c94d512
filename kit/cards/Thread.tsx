import { type ReactNode, use } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Grad } from '../pictures/Grad';
import { PersonPhoto } from '../people/PersonPhoto';
import { HeldAsOne } from '../press/heldAsOne';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

/** A column of messages outside the group chat. */
export const Thread = ({ children, style }: { children?: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.thread, style]}>{children}</View>
);

interface BubbleProps {
  /** The person's own message. */
  me?: boolean;
  text?: ReactNode;
  time?: string | null;
  /** Holds a card, which reaches its edges. */
  card?: boolean;
  children?: ReactNode;
}

export function Bubble({ me = false, text, time, card = false, children }: BubbleProps) {
  const { c } = useTheme();
  const shadow = c.shadow.soft === 'none' ? undefined : c.shadow.soft;
  // Holding it opens its menu instead.
  const isHeld = use(HeldAsOne) !== undefined;
  const own = me ? styles.mine : [styles.theirs, { backgroundColor: c.sheet, boxShadow: shadow }];
  return (
    <View style={[styles.bubble, own, card && styles.card]}>
      {me ? <Grad colors={c.select} style={[styles.corners, styles.mineCorners]} /> : null}
      {text ? (
        <Text selectable={!isHeld} style={[typeStyle('bubble'), { color: me ? '#FFFFFF' : c.ink }]}>
          {text}
        </Text>
      ) : null}
      {children}
      {time ? (
        <Text style={[styles.time, { color: me ? 'rgba(255,255,255,0.85)' : c.meta }]}>{time}</Text>
      ) : null}
    </View>
  );
}

interface WhoAmIProps {
  name: string;
  photo?: string | null;
  children?: ReactNode;
}

/** The sender's photo beside the last line of their message. */
export const WhoAmI = ({ name, photo, children }: WhoAmIProps) => (
  <View style={styles.who}>
    <PersonPhoto name={name} uri={photo} size={32} />
    {children}
  </View>
);

export function DayLabel({ text }: { text: string }) {
  const { c } = useTheme();
  return <Text style={[styles.day, { color: c.ink3 }]}>{text}</Text>;
}

const mineCorners = { borderBottomLeftRadius: 16, borderBottomRightRadius: 6 };
const styles = StyleSheet.create({
  thread: { gap: 8 },
  bubble: {
    maxWidth: '78%',
    paddingVertical: 9,
    paddingHorizontal: 12,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  corners: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  mineCorners,
  mine: { alignSelf: 'flex-end', ...mineCorners },
  theirs: { alignSelf: 'flex-start', borderBottomLeftRadius: 6, borderBottomRightRadius: 16 },
  card: { maxWidth: '86%', paddingVertical: 0, paddingHorizontal: 0, overflow: 'hidden' },
  time: { ...typeStyle('bubbleTime'), alignSelf: 'flex-end', marginTop: 2 },
  who: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  day: { ...typeStyle('day'), alignSelf: 'center', textAlign: 'center' },
});
