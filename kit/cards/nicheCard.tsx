import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useNichePost } from './nichePost';
import { withoutRepeats } from '../richText/repeats';
import { Text } from '../text/Text';
import { font, type FontFace } from '../theme/font';
import { useTheme } from '../theme/useTheme';

export function CardTitle({ text, sub }: { text: string; sub?: string | null }) {
  const { c } = useTheme();
  return (
    <View style={styles.heading}>
      <Text numberOfLines={2} style={[styles.title, { color: c.ink }]}>
        {text}
      </Text>
      {sub ? (
        <Text numberOfLines={1} style={[styles.fact, { color: c.meta }]}>
          {sub}
        </Text>
      ) : null}
    </View>
  );
}

export function CardBody({ text }: { text?: string | null }) {
  const { c } = useTheme();
  const words = text?.trim();
  if (!words) return null;
  return (
    <Text numberOfLines={4} style={[styles.body, { color: c.ink }]}>
      {words}
    </Text>
  );
}

/** The post's own words, less what the card says already. */
export function PostBody({ repeats = [] }: { repeats?: readonly (string | null | undefined)[] }) {
  const post = useNichePost();
  return <CardBody text={withoutRepeats(post?.body ?? '', repeats)} />;
}

interface CardPriceProps {
  now: string;
  was?: string | null;
  saving?: string | null;
  lead?: string | null;
}

export function CardPrice({ now, was, saving, lead }: CardPriceProps) {
  const { c } = useTheme();
  return (
    <View style={styles.price}>
      {lead ? <Text style={[styles.small, { color: c.meta }]}>{lead}</Text> : null}
      <Text style={[styles.now, { color: c.ink }]}>{now}</Text>
      {was ? <Text style={[styles.small, styles.was, { color: c.meta }]}>{was}</Text> : null}
      {saving ? <Text style={[styles.small, styles.saving, { color: c.mint.ink }]}>{saving}</Text> : null}
    </View>
  );
}

/** What can be done with the card; `end` stands at its right edge. */
export function CardActions({ children, end }: { children?: ReactNode; end?: ReactNode }) {
  if (!children && !end) return null;
  return (
    <View style={styles.actions}>
      {children}
      <View style={styles.room} />
      {end}
    </View>
  );
}

export interface FactRow {
  label: string;
  value: string;
  urgent?: boolean;
}

export function FactRows({ rows }: { rows: readonly FactRow[] }) {
  const { c } = useTheme();
  if (!rows.length) return null;
  return (
    <View>
      {rows.map(({ label, value, urgent }, at) => (
        <View
          key={`${label}-${at}`}
          style={[styles.row, at > 0 && { borderTopWidth: 1, borderTopColor: c.hairline }]}
        >
          <Text numberOfLines={1} style={[styles.fact, styles.name, { color: c.meta }]}>
            {label}
          </Text>
          <Text numberOfLines={2} style={[styles.fact, styles.value, { color: urgent ? c.red.ink : c.ink }]}>
            {value}
          </Text>
        </View>
      ))}
    </View>
  );
}

export function CardLegal({ text }: { text: string }) {
  const { c } = useTheme();
  return <Text style={[styles.small, { color: c.ink3 }]}>{text}</Text>;
}

const type = (face: FontFace, fontSize: number, lineHeight: number) => ({
  fontFamily: font.rn[face],
  fontSize,
  lineHeight,
  letterSpacing: 0,
});

const styles = StyleSheet.create({
  heading: { gap: 2 },
  title: type('bold', 17, 22),
  body: type('regular', 15, 22),
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: 8 },
  now: { ...type('bold', 20, 26), fontVariant: ['tabular-nums'] },
  small: type('regular', 13, 18),
  was: { textDecorationLine: 'line-through' },
  saving: { fontFamily: font.rn.semibold },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  room: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 9,
  },
  fact: type('regular', 13.5, 18),
  name: { flexShrink: 0 },
  value: { fontFamily: font.rn.semibold, textAlign: 'right', flexShrink: 1 },
});
