/*
 * Draws a tournament's bracket as columns, one for each round, with an arrow between neighbours.
 * Rounds and matches appear in the order they are given, and Side draws both names of a match,
 * setting the winner apart.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import type { BracketRound } from '@/contract/tournaments';
import { Card } from '@/kit/cards/Card';
import { Icon } from '@/kit/icons/Icon';
import { Strip } from '@/kit/layout/Strip';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

interface BracketProps {
  label: string;
  /**
   * From the first round to the final: nothing here sorts them, and the arrows point the way they
   * are listed.
   */
  rounds: readonly BracketRound[];
}

/** The rounds of a tournament side by side, up to the final. */
export function Bracket({ label, rounds }: BracketProps) {
  const { c } = useTheme();
  // Winner 0 is the first side and 1 the second. While it is null neither side has won, so both
  // are drawn in the same lighter style as a loser.
  return (
    <Card>
      <Text role="heading" tone="meta" style={typeStyle('micro')}>
        {label}
      </Text>
      <Strip contentContainerStyle={styles.rounds}>
        {rounds.map(({ name, matches }, at) => (
          <Fragment key={at}>
            {at > 0 ? <Icon name="chevron-right" size={16} color="muted" /> : null}
            <View role="group" aria-label={name} style={styles.round}>
              {matches.map(({ a, b, winner }, place) => (
                <View key={place} style={[styles.match, { backgroundColor: c.inset }]}>
                  <Side name={a} won={winner === 0} />
                  <Side name={b} won={winner === 1} />
                </View>
              ))}
            </View>
          </Fragment>
        ))}
      </Strip>
    </Card>
  );
}

/**
 * The name may shrink to one cut line, which leaves room for the check.
 */
const Side = ({ name, won }: { name: string; won: boolean }) => (
  <View style={styles.side}>
    <Text
      numberOfLines={1}
      tone={won ? 'ink' : 'ink3'}
      variant="caption"
      weight={won ? 'extrabold' : 'semibold'}
      style={styles.name}
    >
      {name}
    </Text>
    {won ? <Icon name="check" size={12} /> : null}
  </View>
);

/**
 * A round is at least 150 wide and grows if there is space. Three rounds need 450, plus 32 for two
 * arrows, before any gaps.
 */
const styles = StyleSheet.create({
  rounds: { flexGrow: 1, alignItems: 'center' },
  round: { flexGrow: 1, flexBasis: 150, minWidth: 150, gap: 8 },
  match: { borderRadius: radius.inner, paddingVertical: 10, paddingHorizontal: 12, gap: 6 },
  side: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1 },
});
