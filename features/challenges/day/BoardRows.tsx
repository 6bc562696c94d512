/*
 * Draws leaderboard entries as rows in one card: a place, a photo, a name and a measure of how
 * steady the person was. The place comes purely from the position in the array, so whoever passes
 * the board in decides the ranking. The viewer's own row is tinted and says "you" in place of the
 * alias.
 */
import { StyleSheet, View } from 'react-native';

import type { ChallengeBoardEntry } from '@/contract/challenge';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Icon } from '@/kit/icons/Icon';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/**
 * Star colours for the first three positions. Index 3 finds nothing here, so the fourth row shows
 * the number 4 instead.
 */
const MEDALS = ['#D4A017', '#9AA3B5', '#C2703D'];

/** Who was there most often. */
export function BoardRows({ board }: { board: readonly ChallengeBoardEntry[] }) {
  // Entries must arrive ranked, starting from first place: a slice from the middle would hand out
  // stars again and count from 1.
  const { c } = useTheme();
  const words = useStrings().growth.challenge;
  // Keys are positions too, so two people with the same alias don't clash. Equal results still get
  // different places. A streak of 0 gives way to the number of days done, so someone whose run
  // broke still has something to show.
  return (
    <Card kind="list" divided style={styles.card}>
      {board.map(({ alias, isMe, streak, days }, at) => (
        <View key={at} style={[styles.row, isMe && { backgroundColor: c.inset }]}>
          <View style={styles.place}>
            {MEDALS[at] ? (
              <Icon name="star" size={22} color={MEDALS[at]} />
            ) : (
              <Text style={[typeStyle('row'), { color: c.meta }]}>{at + 1}</Text>
            )}
          </View>
          <PersonPhoto name={alias} size={36} />
          <Text
            numberOfLines={1}
            style={[typeStyle('row'), styles.name, { color: isMe ? c.primaryStrong : c.ink }]}
          >
            {isMe ? words.you : alias}
          </Text>
          <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
            {streak > 0 ? words.streak(streak) : words.daysDone(days)}
          </Text>
        </View>
      ))}
    </Card>
  );
}

/**
 * With minWidth 0 the name can shrink and is cut to one line, rather than pushing the streak out
 * of the row. The hidden overflow clips the tint of the viewer's row to the card's outline, as the
 * card has no padding.
 */
const styles = StyleSheet.create({
  card: { padding: 0, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingHorizontal: 14 },
  place: { width: 22, alignItems: 'center' },
  name: { flex: 1, minWidth: 0 },
});
