/*
 * Lists a few other challenges of the same community, each leading to its own page, and shows
 * nothing when there are none. It reads the shared query for the community's challenges and sorts
 * the answer out by phase.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { Challenge } from '@/contract/challenge';
import { useStrings } from '@/core/locale/useStrings';
import { challengesQuery } from '@/core/queries/challenges';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

import { phaseOf } from '../challengeRules';
import { progressLine } from '../progressLine';

const MOST = 4;

/** What else runs here or is about to, beside the challenge that is open. */
export function OtherChallenges({ challenge: { communityId, id } }: { challenge: Challenge }) {
  const router = useRouter();
  const words = useStrings().growth.challenge;
  // Until the query has an answer the list counts as empty, so the section is simply absent while
  // loading.
  const all = useQuery(challengesQuery(communityId)).data ?? [];
  const inPhase = (phase: string) => all.filter((each) => each.id !== id && phaseOf(each) === phase);
  // Running ones come first and the limit is applied after joining: with 3 running and 5 upcoming,
  // all 3 running and the first upcoming one are shown.
  const others = [...inPhase('running'), ...inPhase('upcoming')].slice(0, MOST);
  if (others.length === 0) return null;
  return (
    <Stack>
      <SectionLabel text={words.others} />
      <Card kind="list" divided>
        {others.map((other) => (
          <Row
            key={other.id}
            chevron
            wrap
            title={other.title}
            meta={progressLine(other, words)}
            onPress={() =>
              router.push(toHref(`/community/${communityId}/groups/${other.groupId}/challenges/${other.id}`))
            }
          />
        ))}
      </Card>
    </Stack>
  );
}
