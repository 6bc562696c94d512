/*
 * Draws a card of rows that each push a page on the router. MenuRows compares each row's key with
 * `active` to mark the open one, and OneRow fills in the default sub line. The visible words are
 * hidden from assistive technology, and a pressable that fills the row speaks them as one label.
 */
import { type Href, useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { Press } from '@/kit/press/Press';
import { RichIcon } from '@/kit/icons/RichIcon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

export interface MenuRow {
  /**
   * Serves as the React key, as the match for `active` and as the lookup for the usual sub line,
   * so it must be unique within a card.
   */
  key: string;
  icon: IconName;
  title: string;
  /** The usual line of the row's key when left out; an empty text shows none. */
  sub?: string | null;
  /** Beside the title: a count, or what is set. */
  value?: string;
  /** A control of its own before the chevron. */
  trailing?: ReactNode;
  href: Href;
}

interface MenuRowsProps {
  rows: readonly MenuRow[];
  /** The key of the row whose page is open. */
  active?: string | null;
}

/** Rows that lead to pages of the person's own. */
export const MenuRows = ({ rows, active }: MenuRowsProps) => (
  <Card kind="list">
    {rows.map((row) => (
      <OneRow key={row.key} row={row} selected={row.key === active} />
    ))}
  </Card>
);

/**
 * The Press comes first and fills the row, so the later siblings lie over it. The face passes
 * touches down to it with pointerEvents 'none'. `trailing` stands outside both, so a control there
 * keeps its own press and its own spoken label.
 */
function OneRow({ row, selected }: { row: MenuRow; selected: boolean }) {
  const { c } = useTheme();
  const router = useRouter();
  const usual: Record<string, string> = useStrings().linkPage.rowSubs;
  // `??` lets an empty text through, so a sub of '' stays empty and is left out of both the row
  // and the spoken label. With null or undefined the usual line steps in, and a key that has none
  // shows no line.
  const sub = row.sub ?? usual[row.key];
  return (
    <View style={[styles.row, selected && { backgroundColor: c.inset }]}>
      <Press
        feel="row"
        role="button"
        aria-label={[row.title, row.value, sub].filter(Boolean).join(', ')}
        accessibilityState={{ selected }}
        onPress={() => router.push(row.href)}
        style={StyleSheet.absoluteFill}
      />
      <View aria-hidden style={styles.face}>
        <RichIcon icon={row.icon} size={36} />
        <View style={styles.words}>
          <View style={styles.line}>
            <Text numberOfLines={1} style={[typeStyle('menu'), styles.title, { color: c.ink }]}>
              {row.title}
            </Text>
            {row.value ? (
              <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
                {row.value}
              </Text>
            ) : null}
          </View>
          {sub ? (
            <Text numberOfLines={3} style={[typeStyle('metaSm'), { color: c.meta }]}>
              {sub}
            </Text>
          ) : null}
        </View>
      </View>
      {row.trailing}
      <Icon name="chevron-right" size={16} color={c.ink3} />
    </View>
  );
}

/**
 * minWidth: 0 on the face and its words lets long texts shrink and be cut, where they could
 * otherwise push the trailing control and chevron out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: 14 },
  face: {
    flex: 1,
    minWidth: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    pointerEvents: 'none',
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1 },
});
