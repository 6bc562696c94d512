/*
 * Draws one pressable line of a list: an icon, a title over an optional second line, whatever the
 * caller puts at the end, a count and a chevron. The press handlers go straight through to
 * `Press`, and `sel` decides the colours. `ToolRowNote` is a short text that fits the `right` slot
 * and shares the style sheet.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { NewCount } from '@/kit/marks/NewCount';
import { Press } from '@/kit/press/Press';
import { Hair } from '@/kit/rows/Hair';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

interface ToolRowProps {
  icon: KitIconName;
  title: string;
  /**
   * An empty string leaves out the second line.
   */
  meta: string;
  /** Not a control: the row is one. */
  right?: ReactNode;
  count?: number;
  /**
   * Besides the stronger colour of icon and title, it is told to screen readers as the selected
   * state.
   */
  sel?: boolean;
  /** The first of its list has no line above it. */
  first?: boolean;
  /**
   * Both handlers land in the `press` rest and are spread before the fixed props.
   */
  onPress: () => void;
  onPressIn?: () => void;
}

/** A tool in a list of them. */
export function ToolRow({
  icon,
  title,
  meta,
  right,
  count,
  sel = false,
  first = false,
  ...press
}: ToolRowProps) {
  const { c } = useTheme();
  return (
    <>
      {first ? null : <Hair inset={52} />}
      <Press
        {...press}
        feel="row"
        role="button"
        aria-label={`${title}. ${meta}`}
        accessibilityState={{ selected: sel }}
        style={styles.row}
      >
        <KitIcon name={icon} size="i" color={sel ? c.primaryStrong : c.ink2} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={[typeStyle('row'), { color: sel ? c.primaryStrong : c.ink }]}>
            {title}
          </Text>
          {meta ? (
            <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
              {meta}
            </Text>
          ) : null}
        </View>
        {right}
        <NewCount big n={count} />
        <KitIcon name="chev" size="s" color={c.ink3} />
      </Press>
    </>
  );
}

/** A few words at the end of a tool's row. */
export function ToolRowNote({ text }: { text: string }) {
  const { c } = useTheme();
  return (
    <Text numberOfLines={1} style={[styles.note, { color: c.meta }]}>
      {text}
    </Text>
  );
}

/**
 * `flex: 1` with `minWidth: 0` lets the words give way and be cut, while the note keeps its full
 * width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 12, paddingHorizontal: 14 },
  words: { flex: 1, minWidth: 0 },
  note: { ...typeStyle('meta'), fontFamily: font.rn.semibold, flexShrink: 0 },
});
