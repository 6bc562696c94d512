/*
 * Draws a card with two optional outer parts around a fixed middle: words about the community on
 * top, a person's mark and name in the middle, a button below. It reads nothing but the theme. The
 * caller, AboutWho, hands over finished texts, the avatar and the press handler. A part without
 * content leaves no gap or divider behind, so texts that load late can be passed as null or empty.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { VerifiedBadge } from '@/kit/people/VerifiedBadge';
import { Hair } from '@/kit/rows/Hair';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface AboutCardProps {
  /**
   * An empty string counts as nothing here, just like null, because the card tests for truth.
   * AboutWho relies on that: its joined facts are '' when neither part is known.
   */
  about?: string | null;
  /** Members, age and the like, on one line. */
  facts?: string | null;
  /** A photo or a mark, 52 across. */
  mark: ReactNode;
  name: string;
  verified?: boolean;
  meta?: string | null;
  action?: { title: string; onPress: () => void };
}

/** What a community is about, and who stands behind it. */
export function AboutCard({ about, facts, mark, name, verified, meta, action }: AboutCardProps) {
  const { c } = useTheme();
  const quiet = [typeStyle('rowMeta'), { color: c.meta }];
  return (
    <Card kind="bare">
      {about || facts ? (
        <>
          <View style={styles.words}>
            {about ? <Text style={[styles.about, { color: c.ink }]}>{about}</Text> : null}
            {facts ? <Text style={quiet}>{facts}</Text> : null}
          </View>
          <Hair inset={16} />
        </>
      ) : null}
      <View style={styles.row}>
        {mark}
        <View style={styles.who}>
          <View style={styles.line}>
            <Text numberOfLines={1} style={[styles.name, { color: c.ink }]}>
              {name}
            </Text>
            {verified ? <VerifiedBadge size={16} /> : null}
          </View>
          {meta ? <Text style={quiet}>{meta}</Text> : null}
        </View>
      </View>
      {action ? (
        <View style={styles.foot}>
          <Button {...action} />
        </View>
      ) : null}
    </Card>
  );
}

/**
 * The name may shrink and its column has minWidth 0, so a long name is cut to one line and the
 * badge keeps its place beside it.
 */
const styles = StyleSheet.create({
  words: { padding: 16, paddingBottom: 14, gap: 8 },
  about: { ...typeStyle('body'), lineHeight: 23 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: 16 },
  who: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { ...typeStyle('rowTitle'), flexShrink: 1 },
  foot: { padding: 16, paddingTop: 4 },
});
