import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import type { KitIconName } from '@/kit/icons/kitIcons';
import { Hair } from '@/kit/rows/Hair';
import { useTheme } from '@/kit/theme/useTheme';

import { ActionRow } from './ActionRow';

export interface ChoiceRow {
  key: string;
  icon: KitIconName;
  label: string;
  meta?: string;
  danger?: boolean;
  onPress: () => void;
}

/** Choices on cards: what takes something away stands on the second. */
export const ChoiceCards = ({ rows }: { rows: readonly ChoiceRow[] }) => (
  <View style={styles.cards}>
    <ChoiceCard rows={rows.filter(({ danger }) => !danger)} />
    <ChoiceCard rows={rows.filter(({ danger }) => danger)} />
  </View>
);

function ChoiceCard({ rows }: { rows: readonly ChoiceRow[] }) {
  const { c } = useTheme();
  if (!rows.length) return null;
  return (
    <View style={[styles.card, { backgroundColor: c.sheet }]}>
      {rows.map(({ key, ...row }, at) => (
        <Fragment key={key}>
          {at > 0 ? <Hair inset={50} /> : null}
          <ActionRow {...row} />
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { gap: 10 },
  card: { borderRadius: 22, borderCurve: 'continuous', overflow: 'hidden', marginHorizontal: -8 },
});
