import { View } from 'react-native';

import type { Challenge } from '@/contract/challenge';
import { useStrings } from '@/core/locale/useStrings';
import { phaseOf } from '@/features/challenges/challengeRules';
import { progressLine } from '@/features/challenges/progressLine';
import { Tag } from '@/kit/marks/Tag';

import { CardWords, HubCard } from '../../cards/HubCard';
import { hubStyles } from '../../cards/hubStyles';
import { Quiet } from '../../cards/Quiet';
import { RichTile } from '../../cards/RichTile';
import { SectionHead } from '../../cards/SectionHead';
import type { HubData } from '../../HubData';
import type { HubNav } from '../../HubNav';

function StateTag({ challenge, creator }: { challenge: Challenge; creator: boolean }) {
  const {
    hub,
    growth: { challenge: challengeWords },
  } = useStrings();
  const words = challengeWords.status;
  const { status, today, me } = challenge;
  if (!creator && (me.joined || me.signedUp)) return <Tag label={hub.joined} tone="mint" />;
  if (phaseOf(challenge) === 'ended') return <Tag label={words.ended} tone="line" />;
  if (!creator) return <Tag label={hub.open} tone="soft" />;
  if (status === 'published' && today < 1) return <Tag label={words.upcoming} tone="soft" />;
  return <Tag label={words[status] ?? status} tone={status === 'published' ? 'mint' : 'line'} />;
}

function ChallengeCard({
  challenge,
  creator,
  onPress,
}: {
  challenge: Challenge;
  creator: boolean;
  onPress: () => void;
}) {
  const words = useStrings().growth.challenge;
  const { title, me } = challenge;
  const state = phaseOf(challenge) === 'ended' ? words.ended : progressLine(challenge, words);
  return (
    <HubCard onPress={onPress}>
      <RichTile kind="challenges" />
      <CardWords title={title} line={me.streak ? `${state} · ${words.streak(me.streak)}` : state} />
      <View>
        <StateTag challenge={challenge} creator={creator} />
      </View>
    </HubCard>
  );
}

export function Challenges({ data: { challenges, creator }, nav }: { data: HubData; nav: HubNav }) {
  const { hub } = useStrings();
  return (
    <View style={hubStyles.block}>
      <SectionHead title={hub.challengesTitle} />
      {challenges.map((challenge) => (
        <ChallengeCard
          key={challenge.id}
          challenge={challenge}
          creator={creator}
          onPress={() => nav.challenge(challenge)}
        />
      ))}
      {challenges.length === 0 ? <Quiet>{hub.noChallenges}</Quiet> : null}
    </View>
  );
}
