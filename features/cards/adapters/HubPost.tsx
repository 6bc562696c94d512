import { useQuery } from '@tanstack/react-query';
import { useContext } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { PostPageContext } from '@/kit/cards/nichePost';
import { groupNamed } from '@/shell/niche/groupNamed';

import type { HubCardSpec } from '../frame/HubCardSpec';
import { useHubCreator } from '../kit/useHubCreator';
import { lateBody } from '../lateBody';
import type { PostBodyProps } from '../PostBody';
import { CardOrPlain } from './CardOrPlain';
import { structureOf } from './postReaders';
import { STRUCTURED_CARDS } from './structuredCards';
import { useNiche } from './useNiche';

/** The card of a structured post. Any two short lines look like a word of the day: only its own group has them. */
export function useV7bPostHub(post: GroupMessage, communityId: string): HubCardSpec | null {
  const strings = useStrings();
  const creator = useHubCreator();
  const structure = structureOf(post);
  const teachesWords = useNiche(communityId).niche === 'languages';
  const { data: groups = [] } = useQuery({
    ...groupsQuery(communityId),
    enabled: structure === 'word' && teachesWords,
  });
  const isWordGroup = teachesWords && groupNamed(groups, 'word')?.id === post.groupId;
  if (!structure || (structure === 'word' && !isWordGroup)) return null;
  return STRUCTURED_CARDS[structure]({ post, communityId, strings, creator });
}

const WholePlan = lateBody(async () => (await import('@/features/niche/posts/ItineraryBody')).ItineraryBody);

/** On its own page the plan of a trip is told whole: its card there would open the page that it stands on. */
export function HubPost(props: PostBodyProps) {
  const isPage = useContext(PostPageContext);
  return isPage && structureOf(props.post) === 'itinerary' ? (
    <WholePlan {...props} />
  ) : (
    <HubCard {...props} />
  );
}

function HubCard({ words, ...props }: PostBodyProps) {
  const { post, communityId } = props;
  const card = useV7bPostHub(post, communityId);
  const saysItAll = card?.kind === 'wordOfDay' || post.body?.trim() === card?.label;
  return <CardOrPlain {...props} card={card} words={saysItAll ? props.files : words} />;
}
