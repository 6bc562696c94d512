/*
 * Shows the full ranking of a test, with the reader's own standing above it. Two queries feed the
 * page: the ranks decide which state is drawn, while the test adds its title, the highest score
 * and the closing date. The page does not wait for the test, so each of these has a fallback. Rows
 * get the long list; otherwise it is the empty state, the failure or the skeleton.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { RankRow, TestRanks } from '@/contract/tests';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { ranksQuery, testDetailQuery } from '@/core/queries/tests';
import { KitTile } from '@/kit/cards/KitTile';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';

import { BuyTest04Block3 as YourRank, BuyTest04Row as RankedRow } from '../designs/BuyTest04';
import { CardList } from '../frame/CardList';
import { LongScreen } from '../frame/LongScreen';
import { dayDate, num } from '../frame/testLabels';
import { TestsBar } from '../frame/TestsBar';
import { TestsFailed } from '../frame/TestsFailed';
import { useTestsCtx } from '../frame/useTestsCtx';
import { betterThan } from './leaderList';

/** How everybody did. */
export function TestRanksPage({ testId }: { testId: string }) {
  const { communityId } = useTestsCtx();
  const locale = useLocale();
  const words = useStrings().tests;
  const query = useQuery(ranksQuery(communityId, testId));
  const test = useQuery(testDetailQuery(communityId, testId)).data;
  const ranks = query.data;
  // A date is promised just where the ranks wait for the close and the test is still open. If the
  // test is not loaded, or has no closing time, the general words are shown.
  const comesOn = test?.rankAfterClose && test.state !== 'closed' ? test.closesAt : null;
  const top = <TestsBar title={words.ranks} section={test?.title ?? words.title} />;
  // Zero rows count as falsy, so an empty ranking goes on to the empty state below.
  if (ranks?.rows.length)
    return (
      <LongScreen top={top}>
        <Ranks ranks={ranks} max={test?.maxScore ?? 0} />
      </LongScreen>
    );
  // Ranks are asked for before the error: when a later refetch fails, what was loaded stays on
  // screen.
  return (
    <ProgramActionScreen top={top}>
      {ranks ? (
        <EmptyState
          kitIcon="trophy"
          title={words.noRanks}
          body={comesOn ? words.ranksOn(dayDate(comesOn, locale)) : words.noRanksBody}
        />
      ) : query.error ? (
        <TestsFailed error={query.error} onRetry={query.refetch} />
      ) : (
        <SkeletonList variant="row" count={5} />
      )}
    </ProgramActionScreen>
  );
}

/**
 * Turns each rank row into the shape that the designed row takes, with a gold tag for everybody at
 * rank 1. The reader's block needs a second row to compare with, so someone who is alone in the
 * ranking does not see it.
 */
function Ranks({ ranks: { rows, me, names }, max }: { ranks: TestRanks; max: number }) {
  const words = useStrings().tests;
  // The reader first, then the known name, then the alias.
  const nameOf = (row: RankRow) => (row.isMe ? words.you : (names[row.membershipId]?.name ?? row.alias));
  return (
    <CardList
      padded
      rows={rows.map((row, index) => ({
        key: row.membershipId,
        text: nameOf(row),
        meta: words.markCount(num(row.score)),
        leadNode: <Lead row={row} index={index} names={names} />,
        ...(row.rank === 1 && { ends: [{ k: 'tag-gold' as const, text: '' }] }),
      }))}
      keyOf={({ key }) => key}
      draw={(row) => <RankedRow row={row} />}
    >
      <PurposeLine text={words.takenBy(rows.length)} />
      {me && rows.length > 1 ? (
        <YourRank
          b={`#${me.rank}`}
          imageYou={publicAssetUrl(names[me.membershipId]?.avatarKey)}
          h={words.you}
          mPart1={num(me.score)}
          mPart2={num(max)}
          mPart3={String(betterThan(rows, me))}
        />
      ) : null}
      <SectionLabel text={words.best} />
    </CardList>
  );
}

/**
 * Picked by the row's index and starting over after the last: index 5 is green again.
 */
const TONES = ['green', 'blue', 'orange', 'violet', 'red'] as const;

interface LeadProps extends Pick<TestRanks, 'names'> {
  row: RankRow;
  index: number;
}

/**
 * The rank with a face beside it. Someone without an entry in names gets a coloured tile, whose
 * tone follows the position in the list, so neighbours differ even when they share a rank.
 */
function Lead({ row, index, names }: LeadProps) {
  const { c } = useTheme();
  const known = names[row.membershipId];
  return (
    <View style={styles.lead}>
      <Text style={[typeStyle('row'), styles.rank, { color: c.ink }]}>{num(row.rank)}</Text>
      {known ? (
        <PersonPhoto name={known.name} uri={publicAssetUrl(known.avatarKey)} size={32} />
      ) : (
        <KitTile round icon="user" size={36} tone={TONES[index % TONES.length]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  lead: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  rank: { minWidth: 22, textAlign: 'center' },
});
