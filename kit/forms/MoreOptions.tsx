import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '../cards/Card';
import { InFormCardContext, useInCard, useInFormCard } from '../contexts';
import { Hair } from '../rows/Hair';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';
import { Fold } from './Fold';
import { useRowRoom } from './useRowRoom';

interface MoreOptionsProps {
  title: string;
  /** What is inside. */
  summary?: string;
  initiallyOpen?: boolean;
  children?: ReactNode;
}

/** Folds the less common rows of a form away: a form card of its own, or a part of the card around it. */
export function MoreOptions(props: MoreOptionsProps) {
  const inCard = useInCard();
  const folded = <Folded {...props} />;
  return inCard ? folded : <Card kind="bare">{folded}</Card>;
}

function Folded({ title, summary, initiallyOpen = false, children }: MoreOptionsProps) {
  const { c } = useTheme();
  const [open, setOpen] = useState(initiallyOpen);
  const inForm = useInFormCard();
  const room = useRowRoom(16, 14);
  return (
    <View>
      <Press
        role="button"
        accessibilityState={{ expanded: open }}
        aria-label={title}
        onPress={() => setOpen((was) => !was)}
        style={[styles.head, room, inForm && open && { marginBottom: 0 }]}
      >
        <View style={styles.words}>
          <Text style={[typeStyle('row'), { color: c.ink }]}>{title}</Text>
          {summary ? (
            <Text numberOfLines={2} style={[typeStyle('meta'), { color: c.meta, marginTop: 2 }]}>
              {summary}
            </Text>
          ) : null}
        </View>
        <Fold open={open} size={20} color={c.meta} />
      </Press>
      {open ? (
        <>
          <Hair />
          <InFormCardContext.Provider value>
            <View style={[styles.rows, !inForm && styles.padded]}>{children}</View>
          </InFormCardContext.Provider>
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  rows: { gap: 18, paddingTop: 18 },
  padded: { paddingHorizontal: 16, paddingBottom: 18 },
});
