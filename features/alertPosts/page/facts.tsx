/*
 * Small building blocks for showing an alert's facts: a grid of two columns, single lines, a
 * coupon line with a copy button, and the creator's words next to a photo. Two helpers prepare the
 * values, one dropping facts without a value and one shortening a link to its site. The grid and
 * the lines use the theme's hairline colour for their dividers.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useCreatorPhoto } from '@/features/posts/author/useCreatorPhoto';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Avatar } from '@/kit/people/Avatar';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { useCopied } from '../card/AlertBody';

export type FactCell = readonly [name: string, value: string];

/**
 * Removes cells whose value is null, undefined, false or an empty string. The type guard narrows
 * the rest to FactCell, so callers can write conditions straight into the list and still get plain
 * strings back.
 */
export const known = (cells: readonly (readonly [string, string | null | undefined | false])[]) =>
  cells.filter((cell): cell is FactCell => Boolean(cell[1]));

/** The facts of an alert in two columns. */
export function Facts({ cells }: { cells: readonly FactCell[] }) {
  const { c } = useTheme();
  if (cells.length === 0) return null;
  // Pairs the cells up by starting a row at each even index and skipping the odd ones. Five cells
  // give slices from 0, 2 and 4, the last holding one cell. The second column is still rendered
  // for that row, empty and without its divider, so the lone cell keeps half the width. A row's
  // key is the name of its first cell, so names must not repeat.
  const rows = cells.flatMap((_, at) => (at % 2 ? [] : [cells.slice(at, at + 2)]));
  return (
    <Card kind="bare">
      {rows.map((row, at) => (
        <View
          key={row[0]![0]}
          style={[styles.cells, at > 0 && { borderTopWidth: 1, borderTopColor: c.hairline }]}
        >
          {[row[0], row[1]].map((cell, column) => (
            <View
              key={cell?.[0] ?? 'empty'}
              style={[styles.cell, column > 0 && cell && { borderLeftWidth: 1, borderLeftColor: c.hairline }]}
            >
              <Text weight="bold" style={[typeStyle('metaTight'), { color: c.meta }]}>
                {cell?.[0]}
              </Text>
              <Text weight="bold" style={[typeStyle('body'), { color: c.ink }]}>
                {cell?.[1]}
              </Text>
            </View>
          ))}
        </View>
      ))}
    </Card>
  );
}

/** One fact on a line of its own. */
export function Fact({ name, value, right }: { name: string; value: string; right?: ReactNode }) {
  // The value is held to one line and aligned right, so a long one is cut off and does not push
  // the optional element after it out of the row.
  const { c } = useTheme();
  return (
    <View style={[styles.fact, { borderBottomColor: c.hairline }]}>
      <Text style={[typeStyle('meta'), { color: c.meta }]}>{name}</Text>
      <Text numberOfLines={1} weight="bold" style={[typeStyle('meta'), styles.value, { color: c.ink }]}>
        {value}
      </Text>
      {right}
    </View>
  );
}

export function CouponFact({ code }: { code: string }) {
  const words = useStrings().alertPosts;
  // The button's title switches between copy and copied on this state, which belongs to this one
  // code.
  const { copied, copy } = useCopied(code);
  return (
    <Fact
      name={words.coupon}
      value={code}
      right={<Button variant="mini" title={copied ? words.copied : words.copy} onPress={copy} />}
    />
  );
}

interface FromCreatorProps {
  communityId: string;
  name: string;
  children: ReactNode;
}

/** The creator's words beside the creator's face. */
export function FromCreator({ communityId, name, children }: FromCreatorProps) {
  return (
    <View style={styles.creator}>
      <Avatar shape="disc" size={32} name={name} uri={useCreatorPhoto(communityId)} />
      <View style={styles.words}>{children}</View>
    </View>
  );
}

/** The site behind a link. */
export function host(link: string) {
  // The URL constructor throws on text that is not an absolute URL, such as a bare domain. The
  // catch keeps that from breaking the render.
  try {
    return new URL(link).host.replace(/^www\./, '');
  } catch {
    // Text that cannot be parsed is shown as it was given.
    return link;
  }
}

const styles = StyleSheet.create({
  cells: { flexDirection: 'row' },
  cell: { flex: 1, minWidth: 0, gap: 2, paddingVertical: 12, paddingHorizontal: 14 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10, borderBottomWidth: 1 },
  value: { flex: 1, minWidth: 0, textAlign: 'right' },
  creator: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  words: { flex: 1, minWidth: 0, gap: 4 },
});
