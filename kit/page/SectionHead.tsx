/*
 * Lays out a heading row of title, optional count and controls at the end, with a purpose line
 * below it when there is one. The card and popup contexts decide only the tone of the small
 * button; the side margins stay at 12 everywhere. The words take all spare width, which pushes the
 * controls to the end of the row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../buttons/Button';
import { useInCard, useOnPopup } from '../contexts';
import { KitIcon } from '../icons/KitIcon';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { font } from '../theme/font';
import { fs, lh } from '../theme/typeSizes';
import { useTheme } from '../theme/useTheme';

interface SectionHeadProps {
  title: string;
  /**
   * Zero and an empty string are falsy and show nothing, while the string "0" is drawn.
   */
  count?: number | string;
  /** What the section is for. */
  purpose?: string | null;
  /**
   * The button needs both this and `onAction`; with one of them missing it is not built.
   */
  action?: string;
  onAction?: () => void;
  /** In place of the small button. */
  right?: ReactNode;
  /** Opens its screen: nothing stands above it. */
  first?: boolean;
  /**
   * Stands before `right` or the button and does not replace them, so two controls can share the
   * row. Its spoken label adds the title: "Manage" on "Events" is read as "Manage Events".
   */
  manage?: { label: string; onPress: () => void };
}

/** The head of one section of a list. */
export function SectionHead(props: SectionHeadProps) {
  const { title, count, purpose, action, onAction, right, first = false, manage } = props;
  const { c } = useTheme();
  const isRaised = useInCard();
  const isOnPopup = useOnPopup();
  // On a card or popup the tone is left undefined, so the button falls back to its own default.
  const tone = isRaised || isOnPopup ? undefined : 'w';
  // Used only when `right` is null or undefined. A `right` of `false` still takes its place and
  // leaves the end of the row empty.
  const button =
    action && onAction ? <Button variant="mini" title={action} onPress={onAction} miniTone={tone} /> : null;
  return (
    <View style={[styles.block, first && styles.first]}>
      <View style={styles.row}>
        <View role="heading" style={styles.words}>
          <Text numberOfLines={2} style={[styles.title, { color: c.ink }]}>
            {title}
          </Text>
          {count ? <Text style={[styles.count, { color: c.meta }]}>{count}</Text> : null}
        </View>
        {manage ? (
          <Press
            role="button"
            accessibilityLabel={`${manage.label} ${title}`}
            hitSlop={8}
            onPress={manage.onPress}
            style={styles.manage}
          >
            <Text numberOfLines={1} style={[styles.manageLabel, { color: c.accentInk }]}>
              {manage.label}
            </Text>
            <KitIcon name="chev" size={14} color={c.accentInk} />
          </Press>
        ) : null}
        {right ?? button}
      </View>
      {purpose ? <Text style={[styles.purpose, { color: c.meta }]}>{purpose}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: 28, marginBottom: 10, marginHorizontal: 12 },
  first: { marginTop: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 28 },
  words: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  title: { ...typeStyle('section'), flexShrink: 1 },
  count: { fontFamily: font.rn.semibold, fontSize: fs.name, lineHeight: 20, letterSpacing: 0 },
  manage: { flexDirection: 'row', alignItems: 'center', flexShrink: 0, gap: 2, paddingVertical: 8 },
  manageLabel: { fontFamily: font.rn.semibold, fontSize: fs.meta, lineHeight: lh.meta, letterSpacing: 0 },
  purpose: { ...typeStyle('meta'), marginTop: 2 },
});
