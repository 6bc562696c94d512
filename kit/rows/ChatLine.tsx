/*
 * Draws one chat of a list by filling the slots of Row with its own title, preview and end. The
 * title and preview go in as elements, which Row places without its own text styles, so the unread
 * look is decided here from the count. The fields of ChatLinePlace come from the list and the rest
 * from the chat.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { font } from '../theme/font';
import { useTheme } from '../theme/useTheme';
import { GROUP_LEAD } from './chatLeads';
import { Row } from './Row';
import { RowEnd } from './RowEnd';

/** What a list decides about a chat's row, whatever kind of chat it is. */
export interface ChatLinePlace {
  /** In place of the time. */
  right?: ReactNode;
  /** A hairline above the row. */
  hair?: boolean;
  /**
   * Left undefined, the row tells screen readers nothing about selection; false says that it is
   * not selected.
   */
  sel?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  onPressIn?: () => void;
  /**
   * Also answers the accessibility action that holdLabel names, so it must work without a touch
   * event.
   */
  onLongPress?: () => void;
  /** What a screen reader calls the long press. */
  holdLabel?: string;
}

interface ChatLineProps extends ChatLinePlace {
  lead: ReactNode;
  /**
   * Width that the caller's lead takes up. It only moves the hairline: with 46 the line starts at
   * 46 + 26 = 72, under the words. It does not resize the lead.
   */
  leadWidth?: number;
  title: string;
  titleStyle?: TextStyle;
  meta: string;
  /**
   * Stands before meta in the same text, in a stronger weight and colour, and is cut off together
   * with it.
   */
  metaLead?: string;
  metaIcon?: KitIconName;
  /**
   * Gives the preview two lines instead of one; the title and sub keep one.
   */
  metaWrap?: boolean;
  sub?: string;
  time?: string | null;
  count?: number;
  /**
   * Shows only while `right` is empty, because the bell is drawn by the RowEnd that also holds the
   * time.
   */
  muted?: boolean;
}

/** The row's margin and the gap behind its lead. */
const BEFORE_WORDS = 26;

/** One chat of a list. */
export function ChatLine(props: ChatLineProps) {
  const { lead, leadWidth = GROUP_LEAD, title, titleStyle, meta, metaLead, metaIcon, metaWrap, sub } = props;
  const {
    time,
    count = 0,
    muted,
    right,
    hair,
    sel,
    style,
    onPress,
    onPressIn,
    onLongPress,
    holdLabel,
  } = props;
  const { c } = useTheme();
  // A count above zero makes the title bold, darkens the preview and, when `right` takes the
  // time's place, keeps the badge above it.
  const unread = count > 0;
  const preview = (
    <Text numberOfLines={metaWrap ? 2 : 1} style={[styles.meta, { color: unread ? c.ink2 : c.meta }]}>
      {metaLead ? <Text style={[styles.metaLead, { color: c.ink2 }]}>{`${metaLead} `}</Text> : null}
      {meta}
    </Text>
  );
  return (
    <>
      {hair ? (
        <View style={[styles.hair, { marginLeft: leadWidth + BEFORE_WORDS, backgroundColor: c.hairline }]} />
      ) : null}
      <Row
        {...{ sel, onPress, onPressIn, onLongPress }}
        accessibilityActions={holdLabel ? [{ name: 'longpress', label: holdLabel }] : undefined}
        onAccessibilityAction={onLongPress}
        style={[styles.row, style]}
        leading={lead}
        title={
          <Text
            numberOfLines={1}
            style={[titleStyle ?? styles.title, unread && styles.bold, { color: c.ink }]}
          >
            {title}
          </Text>
        }
        meta={
          <>
            {metaIcon ? (
              <View style={styles.beside}>
                <KitIcon name={metaIcon} size={14} color={c.meta} />
                {preview}
              </View>
            ) : (
              preview
            )}
            {sub ? (
              <Text numberOfLines={1} style={[styles.sub, { color: c.meta }]}>
                {sub}
              </Text>
            ) : null}
          </>
        }
        right={
          right ? (
            <View style={styles.own}>
              {unread ? <RowEnd count={count} /> : null}
              {right}
            </View>
          ) : (
            <View style={styles.end}>
              <RowEnd time={time} count={count} muted={muted} />
            </View>
          )
        }
      />
    </>
  );
}

/**
 * The end keeps its 44 by 43 space even with no time or count, so the words do not widen when a
 * badge goes away.
 */
const styles = StyleSheet.create({
  row: { minHeight: 72, borderRadius: 18 },
  hair: { height: 1, marginRight: 14 },
  title: typeStyle('row'),
  bold: { fontFamily: font.rn.bold },
  meta: { ...typeStyle('rowSub'), flexShrink: 1 },
  metaLead: { fontFamily: font.rn.semibold },
  sub: { ...typeStyle('metaSm'), marginTop: 2 },
  beside: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  own: { alignItems: 'flex-end', gap: 4 },
  end: { minWidth: 44, minHeight: 43, alignItems: 'flex-end', paddingTop: 2 },
});
