/*
 * Draws the small parts that a list of renewals or settings is put together from. Colours come
 * from the theme at render time, while sizes sit in the shared style sheet. A setting row draws
 * its own lower hairline, and the card around the rows hides the final one by clipping, so the two
 * depend on each other's one-pixel measure. Nothing here holds state or loads data.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CommunitySubscription } from '@/contract/teamSubscriptions';
import { useStrings } from '@/core/locale/useStrings';
import { InCardContext } from '@/kit/contexts';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { RenewalTab } from './planFigures';

/** How a renewal stands, in the words of its list. */
export function StatusTag({ sub, tab }: { sub: Pick<CommunitySubscription, 'status'>; tab: RenewalTab }) {
  const words = useStrings().manageTab.renewals.tag;
  // The tab decides first and the status only refines it: under "due" a trialing subscription gets
  // the trial word, under "failed" one in grace gets gold instead of danger, and under "saved" the
  // status is not looked at. `as const` keeps the tones literal, so they fit the tag's prop.
  const [label, tone] = {
    saved: [words.saved, 'mint'] as const,
    due: [sub.status === 'trialing' ? words.trial : words.due, 'soft'] as const,
    failed: sub.status === 'grace' ? ([words.grace, 'gold'] as const) : ([words.failed, 'danger'] as const),
  }[tab];
  return <Tag label={label} tone={tone} style={{ alignSelf: 'center' }} />;
}

/** A card of setting lines. */
export function RowCard({ children }: { children: ReactNode }) {
  const { c } = useTheme();
  return (
    <View style={[styles.card, { backgroundColor: c.sheet }]}>
      <InCardContext.Provider value>
        <View style={styles.body}>{children}</View>
      </InCardContext.Provider>
    </View>
  );
}

/**
 * The title takes the width that the trailing part leaves and is cut to one line, so a long title
 * doesn't push that part out.
 */
export function SectionHeading({ title, trailing }: { title: string; trailing?: ReactNode }) {
  const { c } = useTheme();
  return (
    <View style={styles.heading}>
      <Text role="heading" numberOfLines={1} style={[typeStyle('section'), styles.words, { color: c.ink }]}>
        {title}
      </Text>
      {trailing}
    </View>
  );
}

interface SettingRowProps {
  title: string;
  hint?: string;
  trailing?: ReactNode;
  last?: boolean;
}

/**
 * Inside a RowCard the final hairline is clipped anyway; `last` drops it for a row that stands
 * elsewhere. An empty hint counts as none and takes up no line.
 */
export function SettingRow({ title, hint, trailing, last = false }: SettingRowProps) {
  const { c } = useTheme();
  return (
    <View style={[styles.row, !last && { borderBottomWidth: 1, borderBottomColor: c.hairline }]}>
      <View style={styles.words}>
        <Text>{title}</Text>
        {hint ? (
          <Text variant="caption" tone="muted">
            {hint}
          </Text>
        ) : null}
      </View>
      {trailing}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 18, borderCurve: 'continuous', overflow: 'hidden' },
  // The last line's border is cut off by the card's edge.
  body: { marginBottom: -1 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingVertical: 10,
    paddingHorizontal: 14,
  },
});
