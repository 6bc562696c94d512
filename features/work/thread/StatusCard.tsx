/*
 * Shows a request's title and tag, a sentence on what its state means, and a progress bar with a
 * label under each piece. One list of labels gives the pieces, the captions and the maximum that
 * screen readers hear, so these cannot drift apart. The caller supplies the wording and the step;
 * children follow below the bar.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Tag, type TagTone } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { space } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

interface StatusCardProps {
  title: string;
  meaning: string;
  tag: string;
  tagTone?: TagTone;
  /** How many pieces are full: `stepOf`. */
  step?: number;
  /**
   * Chooses the set of labels: one for goods that are sent, one for files.
   */
  parcel: boolean;
  children?: ReactNode;
}

/** Where a request stands, and what that means. */
export function StatusCard({
  title,
  meaning,
  tag,
  tagTone = 'accent',
  step = 0,
  parcel,
  children,
}: StatusCardProps) {
  const { c } = useTheme();
  const { page } = useStrings().work;
  // The labels also serve as keys, so they must differ within a set. With step 4, pieces 0 to 3
  // are filled, label 3 has the primary colour, 0 to 2 the darker ink and the rest the faint one.
  const labels = parcel ? page.stepLabels : page.stepLabelsFile;
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text variant="heading" numberOfLines={1} style={styles.grow}>
          {title}
        </Text>
        <Tag label={tag} tone={tagTone} />
      </View>
      <Text variant="m">{meaning}</Text>
      <View
        accessible
        role="progressbar"
        aria-label={title}
        aria-valuemin={0}
        aria-valuemax={labels.length}
        aria-valuenow={step}
        style={styles.bar}
      >
        {labels.map((label, at) => (
          <View key={label} style={[styles.piece, { backgroundColor: at < step ? c.primary : c.track }]} />
        ))}
      </View>
      <View style={styles.bar}>
        {labels.map((label, at) => (
          <Text
            key={label}
            numberOfLines={1}
            style={[
              typeStyle('micro'),
              styles.label,
              { color: at === step - 1 ? c.primary : at < step ? c.ink2 : c.ink3 },
            ]}
          >
            {label}
          </Text>
        ))}
      </View>
      {children}
    </Card>
  );
}

/**
 * Pieces and labels share `bar`, with equal gaps and `flex: 1`, so that each label is centred
 * under its piece.
 */
const styles = StyleSheet.create({
  card: { gap: space[2] },
  head: { flexDirection: 'row', alignItems: 'center', gap: space[2] },
  grow: { flex: 1 },
  bar: { flexDirection: 'row', gap: 4 },
  piece: { flex: 1, height: 5, borderRadius: 3 },
  label: { flex: 1, textAlign: 'center' },
});
