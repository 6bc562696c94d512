import { useQuery } from '@tanstack/react-query';

import { textOf } from '@/core/posts/payloadFields';
import { giveawayQuery } from '@/core/queries/giveaways';
import { ChatCard } from '@/kit/chat/ChatCard';

import { CardOrPlain } from '../adapters/CardOrPlain';
import type { PostBodyProps } from '../PostBody';
import { GiveawayResultHead, GiveawayResultRows } from './GiveawayResult';
import { isResultAnnouncement } from './isResultAnnouncement';
import { useGiveawayCard } from './useGiveawayCard';

export interface GiveawayPostProps extends PostBodyProps {
  giveawayId: string;
}

export function GiveawayPost(props: PostBodyProps) {
  const { post, plain } = props;
  const giveawayId = textOf(post.payload?.giveawayId);
  if (!giveawayId) return plain;
  const Shown = post.author.isStaff && isResultAnnouncement(post.body) ? Announcement : Giveaway;
  return <Shown key={giveawayId} {...props} giveawayId={giveawayId} />;
}

export const Giveaway = ({ giveawayId, ...props }: GiveawayPostProps) => (
  <CardOrPlain {...props} card={useGiveawayCard(props.communityId, giveawayId)} />
);

/** The winners come from the record, whatever the post's words say. */
function Announcement({ communityId, giveawayId, place, plain }: GiveawayPostProps) {
  const { data } = useQuery(giveawayQuery(communityId, giveawayId));
  if (!data?.drawnAt) return plain;
  const result = (
    <>
      <GiveawayResultHead communityId={communityId} giveawayId={giveawayId} />
      <GiveawayResultRows winners={data.winners} communityId={communityId} giveawayId={giveawayId} />
    </>
  );
  return place === 'chat' ? <ChatCard>{result}</ChatCard> : result;
}
