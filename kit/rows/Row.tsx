import { isValidElement, type ReactNode, useId } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RowTitleContext } from '../contexts';
import { KitIcon } from '../icons/KitIcon';
import { Press } from '../press/Press';
import type { PressProps } from '../press/pressFeel';
import { holdsControl, wordsIn } from '../text/spoken';
import { Text } from '../text/Text';
import { useRowLines } from '../text/textSize';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

export interface RowProps extends Omit<PressProps, 'style' | 'children' | 'feel'> {
  title: ReactNode;
  meta?: ReactNode;
  /** A photo, a mark, a tile or an icon. */
  leading?: ReactNode;
  /** A `RowEnd`, a tag, a small button or a switch. */
  right?: ReactNode;
  chevron?: boolean;
  /** Title and meta may take as many lines as they need; else one, or two for who reads large letters. */
  wrap?: boolean;
  topAligned?: boolean;
  big?: boolean;
  unread?: boolean;
  /** The row whose page stands beside the list. */
  sel?: boolean;
  danger?: boolean;
  style?: StyleProp<ViewStyle>;
}

type WordsProps = Pick<RowProps, 'title' | 'meta' | 'wrap' | 'big' | 'unread' | 'danger'> & {
  /** For a button in the row, which says what it is about. */
  titleId?: string;
};

function Words({ titleId, title, meta, wrap, big, unread, danger }: WordsProps) {
  const { c } = useTheme();
  const few = useRowLines();
  const lines = wrap ? undefined : few;
  const heading = [
    unread ? styles.unread : styles.title,
    big && styles.bigTitle,
    { color: danger ? c.danger : c.ink },
  ];
  const below = [styles.meta, big && styles.bigMeta, { color: unread ? c.ink2 : c.meta }];
  return (
    <View style={styles.words}>
      {isValidElement(title) ? (
        titleId ? (
          <View id={titleId}>{title}</View>
        ) : (
          title
        )
      ) : (
        <Text id={titleId} numberOfLines={lines} style={heading}>
          {title}
        </Text>
      )}
      {isValidElement(meta) ? <View style={big ? styles.bigMeta : styles.below}>{meta}</View> : null}
      {meta && !isValidElement(meta) ? (
        <Text numberOfLines={lines} style={below}>
          {meta}
        </Text>
      ) : null}
    </View>
  );
}

/** The row of every list: what it is, a line about it, and what belongs to its end. */
export function Row({
  title,
  meta,
  leading,
  right,
  chevron,
  wrap,
  topAligned,
  big,
  unread,
  sel,
  danger,
  style,
  ...press
}: RowProps) {
  const { c } = useTheme();
  const id = useId();
  const titleId = holdsControl(right) ? id : undefined;
  const frame = [
    styles.row,
    topAligned && styles.top,
    big && styles.big,
    sel && { backgroundColor: c.sel },
    style,
  ];
  const front = (
    <>
      {leading}
      <Words
        titleId={titleId}
        title={title}
        meta={meta}
        wrap={wrap}
        big={big}
        unread={unread}
        danger={danger}
      />
    </>
  );
  const end = (
    <>
      {titleId ? (
        <RowTitleContext value={{ id: titleId, words: wordsIn(title) }}>{right}</RowTitleContext>
      ) : (
        right
      )}
      {chevron ? <KitIcon name="chev" size="s" color={c.ink3} /> : null}
    </>
  );
  const role = press.role ?? press.accessibilityRole ?? 'button';
  const state = sel === undefined ? press.accessibilityState : { selected: sel, ...press.accessibilityState };
  if (!press.onPress && !press.onLongPress) {
    return (
      <View
        style={frame}
        testID={press.testID}
        onLayout={press.onLayout}
        aria-label={press.accessibilityLabel}
      >
        {front}
        {end}
      </View>
    );
  }
  if (!titleId) {
    return (
      <Press
        accessibilityRole={role as 'button'}
        {...press}
        accessibilityState={state}
        feel="row"
        style={frame}
      >
        {front}
        {end}
      </Press>
    );
  }
  // A control within a control reaches neither keyboards nor screen readers: the row's own lies under its words.
  return (
    <View style={[frame, !chevron && styles.wraps]}>
      <Press
        accessibilityRole={role as 'button'}
        accessibilityLabel={wordsIn([title, meta])}
        {...press}
        accessibilityState={state}
        feel="row"
        style={StyleSheet.absoluteFill}
      />
      <View
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        style={[styles.row, topAligned && styles.top, big && styles.big, styles.over]}
      >
        {front}
      </View>
      {end}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: 14 },
  top: { alignItems: 'flex-start' },
  big: { paddingVertical: 15, gap: 14 },
  // A long button goes below the words rather than leave them a column of single letters.
  wraps: { flexWrap: 'wrap', alignContent: 'center', justifyContent: 'flex-end' },
  over: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 140,
    minWidth: 0,
    paddingVertical: 0,
    paddingHorizontal: 0,
    pointerEvents: 'none',
  },
  words: { flex: 1, minWidth: 0 },
  title: typeStyle('row'),
  unread: typeStyle('rowUnread'),
  bigTitle: { fontSize: 16, lineHeight: 21 },
  meta: { ...typeStyle('rowSub'), marginTop: 2 },
  below: { marginTop: 2 },
  bigMeta: { fontSize: 14, lineHeight: 18, marginTop: 4 },
});
