/*
 * Presentational pieces for laying out facts: a row with an icon and an optional button, a
 * one-line chip, a ticked or crossed list and a thin divider. They hold no state and fetch
 * nothing; content comes in through props and colours are read from the theme while rendering.
 * Fixed measures sit in one style sheet at the end, and several of them depend on each other.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

function useStrongColour() {
  const { c, isDark } = useTheme();
  return isDark ? c.primaryStrong : c.primary;
}

/**
 * An empty string in `value` or `meta` counts as missing, since both are tested for truth and then
 * draw nothing.
 */
interface FactBlockProps {
  icon: KitIconName;
  label: string;
  value?: string | null;
  meta?: string | null;
  action?: { title: string; onPress: () => void };
}

export function FactBlock({ icon, label, value, meta, action }: FactBlockProps) {
  const colour = useStrongColour();
  return (
    <View style={styles.fact}>
      <View style={styles.row}>
        <KitIcon name={icon} size={20} color={colour} />
        <View style={styles.words}>
          <Text variant="m">{label}</Text>
          {value ? (
            <Text numberOfLines={2} style={typeStyle('value')}>
              {value}
            </Text>
          ) : null}
        </View>
        {action && <Button variant="mini" miniTone="soft" {...action} />}
      </View>
      {meta ? (
        <Text variant="m" style={styles.meta}>
          {meta}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * `hot` recolours the strong part only. The space before `rest` is added here, so callers pass it
 * without one. The raised shadow is a fixed value, applied unless the theme sets its soft shadow
 * to 'none'.
 */
export function FactChip({ strong, rest, hot }: { strong: string; rest?: string; hot?: boolean }) {
  const { c } = useTheme();
  const colour = useStrongColour();
  return (
    <View style={[styles.chip, { backgroundColor: c.sheet }, c.shadow.soft !== 'none' && styles.raised]}>
      <Text variant="caption" numberOfLines={1}>
        <Text weight="bold" style={{ color: hot ? c.happeningInk : colour }}>
          {strong}
        </Text>
        {rest ? ` ${rest}` : null}
      </Text>
    </View>
  );
}

/**
 * The item text doubles as the React key, so texts must be unique within one list. `off` turns the
 * whole list at once: crosses on an inset tile and muted words.
 */
export function CheckList({ items, off = false }: { items: readonly string[]; off?: boolean }) {
  const { c } = useTheme();
  return (
    <Card>
      {items.map((text) => (
        <View key={text} style={styles.row}>
          <View style={[styles.tick, { backgroundColor: off ? c.inset : c.primarySolid }]}>
            <KitIcon name={off ? 'x' : 'check'} size="xs" color={off ? c.meta : '#FFFFFF'} />
          </View>
          <Text tone={off ? 'muted' : 'ink'} style={styles.words}>
            {text}
          </Text>
        </View>
      ))}
    </Card>
  );
}

/**
 * The default of 50 starts the line under the words of a fact row: 16 padding + 20 icon + 14 gap.
 */
export function RowHair({ left = 50, full = false }: { left?: number; full?: boolean }) {
  const { c } = useTheme();
  return <View style={{ height: 1, marginLeft: full ? 0 : left, backgroundColor: c.hairline }} />;
}

/**
 * `meta` is indented by 34, the 20 of the icon plus the row gap of 14, so it lines up with the
 * label above; change the three together. `minWidth: 0` lets long words shrink beside a button
 * instead of pushing it out.
 */
const styles = StyleSheet.create({
  fact: { paddingVertical: 12, paddingHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  words: { flex: 1, minWidth: 0 },
  meta: { marginLeft: 34, marginTop: 2 },
  chip: { paddingVertical: 7, paddingHorizontal: 12, borderRadius: 16 },
  raised: { boxShadow: '0 1px 3px -1px rgba(15,22,40,0.12)' },
  tick: { width: 20, height: 20, borderRadius: 6, alignItems: 'center', justifyContent: 'center' },
});
