/*
 * Draws a column of set width: an optional search, the places as tabs, an optional heading, a
 * scrolling list of communities and an optional foot. The choice is not kept here. `value` names
 * the open place and a press sends a place's key to onChange, so the highlight moves when the
 * caller passes a new `value`.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Count } from '@/kit/marks/Count';
import { RedDot } from '@/kit/marks/dots';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { RailCommunityRow } from '../../../wide/RailCommunityRow';
import { RailIcon } from '../../../wide/RailIcon';
import type { RailCommunity, RailProps } from '../../../wide/RailItem';
import { SHELL_WIDTHS } from '../../../wide/shellWidths';

interface WideSidebarProps extends RailProps {
  search?: ReactNode;
  /**
   * Shown whenever it isn't empty, even when there are no communities to list under it.
   */
  communitiesLabel?: string;
  communities?: readonly RailCommunity[];
  foot?: ReactNode;
}

/** A tablet's sidebar: the places, and the person's communities below. */
export function WideSidebar(props: WideSidebarProps) {
  const { nav, value, onChange, search, communitiesLabel, communities = [], foot } = props;
  const { c } = useTheme();
  // Worn by the chosen place alone. Where the theme's soft shadow is 'none' the second entry is
  // false, which a style array skips.
  const raised = [{ backgroundColor: c.sheet }, c.shadow.soft !== 'none' && { boxShadow: c.shadow.soft }];
  return (
    <View style={styles.bar}>
      {search}
      <View role="tablist" style={styles.places}>
        {nav.map(({ key, label, count, dot }) => {
          // Besides the choice, each place can show one mark, and the count goes before the dot: a
          // count of 3 with a dot shows the number, a count of 0 with a dot shows the dot, and
          // with neither nothing is drawn.
          const on = key === value;
          const color = on ? c.primary : c.ink2;
          return (
            <Press
              key={key}
              role="tab"
              aria-label={label}
              accessibilityState={{ selected: on }}
              onPress={() => onChange(key)}
              style={[styles.place, on && raised]}
            >
              <RailIcon place={key} on={on} color={color} />
              <Text numberOfLines={1} style={[typeStyle('row'), styles.label, { color }]}>
                {label}
              </Text>
              {count ? <Count n={count} /> : dot ? <RedDot /> : null}
            </Press>
          );
        })}
      </View>
      {communitiesLabel ? (
        <Text style={[typeStyle('micro'), styles.heading, { color: c.ink3 }]}>{communitiesLabel}</Text>
      ) : null}
      <ScrollView showsVerticalScrollIndicator={false} style={styles.list}>
        {communities.map((community) => (
          <RailCommunityRow key={community.key} community={community} />
        ))}
      </ScrollView>
      {foot}
    </View>
  );
}

/**
 * `list` takes the height that the other parts leave, so the communities scroll while the places
 * stay put, and the foot is held at the bottom even when the list is short.
 */
const styles = StyleSheet.create({
  bar: { width: SHELL_WIDTHS.tablet.side, paddingVertical: 20, paddingHorizontal: 12 },
  places: { gap: 4 },
  place: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 48,
    paddingHorizontal: 12,
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  label: { flex: 1, minWidth: 0 },
  heading: { marginTop: 24, marginBottom: 8, marginLeft: 12 },
  list: { flex: 1 },
});
