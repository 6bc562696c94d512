/*
 * Lists label and value pairs, one line each, with a rule above every row. It brings its own rules
 * and side padding, so it needs no section around it.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScaledText } from '@/kit/text/ScaledText';
import { useTheme } from '@/kit/theme/useTheme';

import { HUB_PAD } from '../../frame/pads';
import { useV8Ink } from '../useV8Ink';
import { V8 } from '../V8';
import { HubRule } from './HubSection';

export interface HubFactRow {
  label: string;
  value: string;
}

/**
 * Labels serve as keys, so two rows of one list must not share a label.
 */
export function HubFacts({ rows }: { rows: readonly HubFactRow[] }) {
  const { c } = useTheme();
  const { meta } = useV8Ink();
  return rows.map(({ label, value }) => (
    <Fragment key={label}>
      <HubRule />
      <View style={styles.row}>
        <ScaledText numberOfLines={1} style={[V8.kvKey, styles.label, { color: meta }]}>
          {label}
        </ScaledText>
        <ScaledText numberOfLines={1} style={[V8.kvValue, styles.value, { color: c.ink }]}>
          {value}
        </ScaledText>
      </View>
    </Fragment>
  ));
}

/**
 * The value may take up to 72% of the row and the label gets what is left, so a long value
 * shortens the label first.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: HUB_PAD,
    paddingVertical: 10,
  },
  label: { flex: 1 },
  value: { maxWidth: '72%' },
});
