/*
 * Shows a challenge's full leaderboard, with the viewer's own figures and badges above it. The
 * query's state picks the skeleton or the notice for failure and members-only, while the board
 * depends on data alone. The ranking is used in the order the challenge carries it, and rows are
 * handed on to be drawn in portions.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { Challenge } from '@/contract/challenge';
import { useStrings } from '@/core/locale/useStrings';
import { challengeQuery } from '@/core/queries/challenges';
import { StatTiles } from '@/kit/cards/StatTiles';
import { FirstRows } from '@/kit/list/FirstRows';
import { Tag } from '@/kit/marks/Tag';
import { Stack } from '@/kit/page/Stack';
import { MembersOnly } from '@/kit/states/MembersOnly';
import { pageGate } from '@/kit/states/pageGate';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { usePaneBack } from '@/shell/usePaneBack';

import { BoardRows } from './BoardRows';

interface ChallengeLeaderboardProps {
  communityId: string;
  challengeId: string;
}

/** The whole board of a challenge. */
export function ChallengeLeaderboard({ communityId, challengeId }: ChallengeLeaderboardProps) {
  const back = usePaneBack();
  const words = useStrings().growth.challenge;
  const query = useQuery(challengeQuery(communityId, challengeId));
  // Turns the query into one state for the page. Failure and members-only share a component, which
  // is told which of the two it is and can retry.
  const state = pageGate(query);
  // Checked apart from the state, so data already loaded is drawn whatever the gate says.
  const challenge = query.data;
  return (
    <ProgramActionScreen top={<SubTop title={words.board} subtitle={challenge?.title} onBack={back} />}>
      {state === 'loading' ? <SkeletonList variant="row" count={4} /> : null}
      {state === 'failed' || state === 'members-only' ? (
        <MembersOnly state={state} communityId={communityId} onRetry={() => void query.refetch()} />
      ) : null}
      {challenge ? <ChallengeBoard challenge={challenge} /> : null}
    </ProgramActionScreen>
  );
}

/**
 * Takes just the viewer's part and the board out of the challenge, both of which come with the
 * same query.
 */
function ChallengeBoard({ challenge: { me, leaderboard } }: { challenge: Challenge }) {
  const words = useStrings().growth.challenge;
  // Without a rank, null or 0, all three figures are left out, not just the rank. Each badge's
  // text is also its React key, so the same badge must not occur twice. The portion passed to
  // BoardRows has to begin at the top of the leaderboard, because places are counted from its
  // first row.
  return (
    <Stack>
      {me.rank ? (
        <StatTiles
          stats={[
            { label: words.yourRank, value: String(me.rank) },
            { label: words.yourDays, value: String(me.completedDays.length) },
            { label: words.yourCheers, value: String(me.cheers) },
          ]}
        />
      ) : null}
      {me.badges.length > 0 ? (
        <View style={styles.badges}>
          {me.badges.map((badge) => (
            <Tag key={badge} tone="gold" label={badge} />
          ))}
        </View>
      ) : null}
      <FirstRows rows={leaderboard}>{(shown) => <BoardRows board={shown} />}</FirstRows>
    </Stack>
  );
}

const styles = StyleSheet.create({ badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
