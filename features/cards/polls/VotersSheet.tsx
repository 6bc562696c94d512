import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { GroupMessage, MessagePoll, PollVoter } from '@/contract/groupMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Sheet } from '@/kit/sheet/Sheet';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { type PollOption, pollView } from './pollView';

interface VotersSheetProps {
  communityId: string;
  post: GroupMessage;
  poll: MessagePoll;
  onClose: () => void;
}

const FACES = 8;

/** How a poll stands, and for the team who voted for what. */
export function VotersSheet({ communityId, post, poll, onClose }: VotersSheetProps) {
  const { chat, community, postLines } = useStrings();
  const may = useMay(communityId, post.groupId);
  const seesVoters = may('members.manage') && !poll.anonymous;
  const { options, votes, showsResults } = pollView(poll, post.author.isMe || seesVoters);
  const path = { communityId, groupId: post.groupId, messageId: post.id };
  const { data, error, refetch } = useQuery({
    queryKey: ['poll-voters', poll.id, poll.counts],
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/poll/voters', {
          params: { path },
        }),
      ),
    enabled: seesVoters,
    meta: { persist: false },
  });
  const { anonymous, votersNote, votersVisible } = chat.seen;
  return (
    <Sheet
      open
      onClose={onClose}
      title={poll.question}
      subtitle={showsResults ? postLines.votes(votes) : community.polls.voteFirst}
    >
      <View style={styles.list}>
        {showsResults
          ? options.map((option) => (
              <VotersRow key={option.at} option={option} voters={data?.options[option.at]?.voters ?? []} />
            ))
          : null}
        {error && !data ? <ReadFailed error={error} onRetry={refetch} bare tight /> : null}
        <Note kitIcon="info" text={poll.anonymous ? anonymous : seesVoters ? votersNote : votersVisible} />
      </View>
    </Sheet>
  );
}

function VotersRow({ option, voters }: { option: PollOption; voters: PollVoter[] }) {
  const { c } = useTheme();
  const { postLines } = useStrings();
  const look = [typeStyle('row'), { color: c.ink }];
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <ScaledText numberOfLines={2} style={[look, styles.free]}>
          {option.mine ? postLines.yourVote(option.text) : option.text}
        </ScaledText>
        <ScaledText style={look}>{option.count}</ScaledText>
      </View>
      <ProgressBar value={option.share} accessibilityLabel={option.text} />
      {voters.length ? (
        <View style={styles.faces}>
          {voters.slice(0, FACES).map(({ membershipId, name, avatarKey }) => (
            <PersonPhoto key={membershipId} name={name} uri={publicAssetUrl(avatarKey)} size={28} />
          ))}
          {voters.length > FACES ? (
            <ScaledText style={[typeStyle('meta'), { color: c.meta }]}>+{voters.length - FACES}</ScaledText>
          ) : null}
        </View>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  list: { gap: 10 },
  card: { gap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  free: { flex: 1 },
  faces: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4 },
});
