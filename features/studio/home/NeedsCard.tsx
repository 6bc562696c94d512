/*
 * Lists what needs the creator as one card: an optional main action with its reason, then a row
 * for each item with a short button. The caller gives the items already in order, and that order
 * is kept. Rows adapt to small windows through the shared window hook. With neither a main action
 * nor rows, a plain card shows the content handed in for that case.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { surfaceOf } from '@/kit/cards/surfaceOf';
import { useSmallWindow } from '@/kit/creatorTools/useSmallWindow';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Press } from '@/kit/press/Press';
import { Hair } from '@/kit/rows/Hair';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { radius } from '@/kit/theme/sizes';
import type { TileTone } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';

/**
 * One waiting thing, ready to draw: the words are already in the reader's language, and the action
 * does its own navigation. The key must be unique within the list.
 */
export interface TodoItem {
  key: string;
  n: number;
  title: string;
  meta: string;
  icon: KitIconName;
  verb: string;
  go: () => void;
}

interface NeedsCardProps {
  /** The one thing that comes before all others. */
  top?: { title: string; icon: KitIconName; go: () => void; why: string } | null;
  rows: readonly TodoItem[];
  /** Shown when nothing needs the creator. */
  empty?: ReactNode;
}

/**
 * Only icons whose tile is not blue are listed; a row falls back to blue for the others.
 */
const tones: Partial<Record<KitIconName, TileTone>> = {
  truck: 'green',
  box: 'green',
  bag: 'green',
  help: 'orange',
  alert: 'orange',
  rupee: 'orange',
  wallet: 'orange',
  users: 'violet',
  user: 'violet',
};

/**
 * The row has two places to press, and both do the same. A press surface fills the row from
 * behind; the tile and words above it let touches through, and the button lies beside them with
 * its own press. The surface already speaks the title and meta, so the visible words are hidden
 * from screen readers to avoid hearing them twice.
 */
function Need({ title, meta, icon, verb, go }: TodoItem) {
  const { c } = useTheme();
  // Later styles win, so the side padding goes from 14 to 12 in a narrow window and to 10 in a
  // tiny one.
  const { narrow, tiny } = useSmallWindow();
  return (
    <View style={[styles.row, narrow && styles.narrow, tiny && styles.tiny]}>
      <Press
        feel="row"
        role="button"
        aria-label={`${title}. ${meta}`}
        onPress={go}
        style={StyleSheet.absoluteFill}
      />
      <View
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        style={[styles.face, narrow && { gap: 10 }]}
      >
        <KitTile round icon={icon} tone={tones[icon] ?? 'blue'} size={narrow ? 36 : 40} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={[styles.title, tiny && styles.tinyTitle, { color: c.ink }]}>
            {title}
          </Text>
          <Text numberOfLines={1} style={[styles.meta, tiny && styles.tinyMeta, { color: c.meta }]}>
            {meta}
          </Text>
        </View>
      </View>
      <Button
        variant="mini"
        on="card"
        title={verb}
        exactHeight={narrow ? 32 : undefined}
        fit={narrow ? { paddingX: tiny ? 10 : 12 } : undefined}
        onPress={go}
      />
    </View>
  );
}

/** What waits for the creator, the most urgent first. */
export function NeedsCard({ top, rows, empty }: NeedsCardProps) {
  const { c } = useTheme();
  // The empty content needs both to be missing: with a main action and no rows, the card shows
  // that action alone.
  if (!top && rows.length === 0) return <Card>{empty}</Card>;
  return (
    <View style={[styles.card, surfaceOf(c, false)]}>
      {top ? (
        <View style={styles.top}>
          <Button title={top.title} kitIcon={top.icon} onPress={top.go} />
          <Text style={[styles.why, { color: c.meta }]}>{top.why}</Text>
        </View>
      ) : null}
      {rows.map(({ key, ...row }, at) => (
        <View key={key}>
          {at > 0 ? <Hair /> : null}
          <Need key={key} {...row} />
        </View>
      ))}
    </View>
  );
}

/**
 * Clipping the card keeps the full-width press surfaces of the first and last row inside its
 * rounded corners.
 */
const styles = StyleSheet.create({
  card: { borderRadius: radius.lg, borderCurve: 'continuous', overflow: 'hidden' },
  top: { paddingTop: 14, paddingHorizontal: 14 },
  why: {
    fontFamily: font.rn.regular,
    fontSize: 12.5,
    lineHeight: 18,
    letterSpacing: -0.1,
    textAlign: 'center',
    paddingTop: 9,
    paddingBottom: 14,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 15, paddingHorizontal: 14 },
  narrow: { gap: 10, paddingHorizontal: 12 },
  tiny: { paddingHorizontal: 10 },
  face: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 14, pointerEvents: 'none' },
  words: { flex: 1, minWidth: 0 },
  title: typeStyle('row'),
  tinyTitle: { fontSize: 15, lineHeight: 20 },
  meta: { ...typeStyle('meta'), marginTop: 4 },
  tinyMeta: { fontSize: 13, lineHeight: 18 },
});
