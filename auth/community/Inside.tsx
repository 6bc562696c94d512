/*
 * Shows what a community holds as a list of rows, in a narrow form with tinted marks or a wide one
 * with round group marks. The rows come from insideRows, and their kind (channel, open, paid or
 * course) picks icon, colour and the words that follow. With no rows the whole card is left out,
 * title included. Both forms draw the same rows in the same order.
 */
import { StyleSheet, View } from 'react-native';

import type { PublicCommunityPage } from '@/contract/join';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { GroupMark } from '@/kit/people/GroupMark';
import { GroupTypeLine } from '@/kit/rows/GroupTypeLine';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { kindColor, type KindKey } from '@/kit/theme/kindColors';
import type { TileTone } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';

import { type InsideKind, type InsideRow, insideRows } from './insideRows';

/**
 * The page may still be undefined; insideRows is called all the same and decides what to list
 * without it.
 */
interface InsideProps {
  page?: PublicCommunityPage;
  /** The creator, as channels name them. */
  first: string;
  wide?: boolean;
  /** On the narrow form. */
  title?: string;
}

/**
 * Used by the narrow form only; WideRow picks its own icons. Being a Record over InsideKind, it
 * fails to compile if a new kind has no mark.
 */
const MARKS: Record<InsideKind, { icon: KitIconName; hue: KindKey }> = {
  channel: { icon: 'mega', hue: 'post' },
  open: { icon: 'users', hue: 'post' },
  paid: { icon: 'lock', hue: 'giveaway' },
  course: { icon: 'book', hue: 'course' },
};

/**
 * Tones for open groups in the wide form, handed out in turn and starting again after the last.
 */
const TONES: TileTone[] = ['blue', 'teal', 'orange', 'pink', 'violet'];

/** What a community holds. */
export function Inside({ page, first, wide = false, title }: InsideProps) {
  const rows = insideRows(page, first, useStrings());
  if (!rows.length) return null;
  // Open groups are counted on their own, so that rows of other kinds use up no tone. The sixth
  // open group has index 5, and 5 % 5 = 0 gives it blue again. For other kinds indexOf gives -1,
  // -1 % 5 is still -1, and the tone is undefined.
  const openOnes = rows.filter(({ kind }) => kind === 'open');
  return (
    <Card kind="list" tone="soft" divided>
      {title && !wide ? <Text style={[typeStyle('cardTitle'), styles.title]}>{title}</Text> : null}
      {rows.map((row) =>
        wide ? (
          <WideRow key={row.key} row={row} tone={TONES[openOnes.indexOf(row) % TONES.length]} />
        ) : (
          <Row
            key={row.key}
            leading={<Mark kind={row.kind} />}
            title={row.title}
            meta={<Price text={row.meta} />}
          />
        ),
      )}
    </Card>
  );
}

function Mark({ kind }: { kind: InsideKind }) {
  const { icon, hue } = MARKS[kind];
  const { mode, isDark } = useTheme();
  const color = kindColor(hue, mode);
  // Two hex digits are added to the colour as its opacity: 33 is about 20 percent in the dark, 24
  // about 14 percent in the light. This works only on a colour written as # and six digits.
  return (
    <View style={[styles.mark, { backgroundColor: color + (isDark ? '33' : '24') }]}>
      <KitIcon name={icon} size={20} color={color} />
    </View>
  );
}

/** An amount stands out from the words before it. */
function Price({ text }: { text: string }) {
  const { c } = useTheme();
  // For "Monthly ₹499" this is 8: "Monthly " keeps the quiet colour and "₹499" gets the strong
  // one. Text without the sign (-1), or starting with it (0), is drawn whole in the quiet colour,
  // as there are no words to stand out from.
  const at = text.indexOf('₹');
  return (
    <Text numberOfLines={1} style={[typeStyle('rowSub'), { color: c.meta }]}>
      {at > 0 ? text.slice(0, at) : text}
      {at > 0 ? <Text style={{ color: c.ink }}>{text.slice(at)}</Text> : null}
    </Text>
  );
}

function WideRow({ row, tone }: { row: InsideRow; tone?: TileTone }) {
  const { c } = useTheme();
  const { join } = useStrings().shell;
  const { kind, title, meta } = row;
  // Words put after the meta text. An empty string means that no tail is drawn, which is so for
  // channels and open groups.
  const tail = {
    paid: join.optionalTail,
    course: join.inBookBuyTail,
    channel: '',
    open: '',
  }[kind];
  // Channels and paid groups get their meta as a GroupTypeLine, the others as plain text. The tone
  // passed in counts for open groups: paid ones are gold, courses have a fixed blue tile, and a
  // channel's is undefined.
  const line = kind === 'channel' || kind === 'paid';
  return (
    <Row
      title={title}
      leading={
        kind === 'course' ? (
          <KitTile icon="flag" tone="blue" />
        ) : (
          <GroupMark
            round
            name={title}
            size={40}
            icon={kind === 'channel' ? 'mega' : kind === 'paid' ? 'lock' : undefined}
            tone={kind === 'paid' ? 'gold' : tone}
          />
        )
      }
      meta={
        <View style={styles.line}>
          {line ? (
            <GroupTypeLine text={meta} tone={kind === 'paid' ? 'gold' : undefined} />
          ) : (
            <Text numberOfLines={1} style={[typeStyle('meta'), styles.shrink, { color: c.meta }]}>
              {meta}
            </Text>
          )}
          {tail ? <Text style={[typeStyle('meta'), { color: c.meta }]}>{tail}</Text> : null}
        </View>
      }
    />
  );
}

/**
 * Only the plain meta text may shrink, so that a long one is cut short and the tail after it stays
 * readable.
 */
const styles = StyleSheet.create({
  title: { paddingTop: 14, paddingHorizontal: 14, paddingBottom: 6 },
  mark: { width: 40, height: 40, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center' },
  shrink: { flexShrink: 1 },
});
