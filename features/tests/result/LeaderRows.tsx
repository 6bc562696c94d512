/*
 * Draws a test's leaders as rows of place, photo, name and score. Which rows appear, and whether
 * one stands apart from the rest, is settled by leaderList; the names are looked up in the ranks
 * by membership id. The reader's own row is tinted and says "you" in place of a name.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TestRanks } from '@/contract/tests';
import { useStrings } from '@/core/locale/useStrings';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { CardList } from '../frame/CardList';
import { num } from '../frame/testLabels';
import { leaderList } from './leaderList';

/**
 * Indexed by rank minus one, not by position in the list, so people who share a rank get the same
 * medal.
 */
const MEDALS = ['🥇', '🥈', '🥉'];

interface LeaderRowsProps {
  ranks: TestRanks;
  /** The highest score there can be. */
  max?: number;
  /**
   * Handed on to the list as it is.
   */
  padded?: boolean;
  /** What stands above them. */
  children?: ReactNode;
}

/** Who did best; the reader's own place closes the list when it lies further down. */
export function LeaderRows({ ranks, max, padded, children }: LeaderRowsProps) {
  const { c } = useTheme();
  const words = useStrings().tests;
  return (
    <CardList
      padded={padded}
      rows={leaderList(ranks)}
      keyOf={({ row }) => row.membershipId}
      draw={({ row, isApart }) => {
        // Not everybody has an entry. Without one the name is undefined, the photo is left out and
        // the row shows the alias.
        const { name, avatarKey } = ranks.names[row.membershipId] ?? {};
        // Rank 1 takes the first medal; rank 4 finds none and falls back to its number, as does
        // the row that stands apart. The label for screen readers gives the rank in words in
        // either case.
        const medal = isApart ? undefined : MEDALS[row.rank - 1];
        return (
          <View style={[styles.row, row.isMe && { backgroundColor: c.primarySoft }]}>
            <Text
              style={[typeStyle('row'), styles.place, { color: row.isMe ? c.primaryStrong : c.meta }]}
              aria-label={words.rank(row.rank)}
            >
              {medal ?? row.rank}
            </Text>
            {name ? <PersonPhoto name={name} uri={publicAssetUrl(avatarKey)} size={28} /> : null}
            <Text
              numberOfLines={1}
              style={[typeStyle('row'), styles.name, { color: c.ink }, row.isMe && styles.me]}
            >
              {row.isMe ? words.you : (name ?? row.alias)}
            </Text>
            <Text style={[typeStyle('row'), { color: c.ink }]}>
              {num(row.score)}
              {max ? <Text style={{ color: c.meta }}> / {num(max)}</Text> : null}
            </Text>
          </View>
        );
      }}
    >
      {children}
    </CardList>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 52, paddingHorizontal: 14 },
  place: { minWidth: 26, textAlign: 'center' },
  name: { flex: 1, minWidth: 0 },
  me: { fontFamily: font.rn.bold },
});
