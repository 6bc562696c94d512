/*
 * Draws the groups of each community as a divided list, one labelled sample per community. Every
 * list runs its own query by community id, so the lists fill independently.
 */
import { useQuery } from '@tanstack/react-query';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { groupsQuery } from '@/core/queries/groups';
import { SearchGroupRow } from '../pieces/community/SearchGroupRow';
import { Card } from '@/kit/cards/Card';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';

/**
 * Tones go by position in the list: the first group is blue and the fourth violet, while a fifth
 * would be handed undefined.
 */
const TONES = ['blue', 'teal', 'pink', 'violet'] as const;

/**
 * Until the query has data the default is an empty array, so the card is drawn without rows.
 */
function Groups({ communityId }: { communityId: string }) {
  const { data = [] } = useQuery(groupsQuery(communityId));
  return (
    <Card kind="list" divided>
      {data.map((group, index) => (
        <SearchGroupRow key={group.id} communityId={communityId} group={group} tone={TONES[index]} />
      ))}
    </Card>
  );
}

const Samples = () =>
  useMyCommunities().all.map(({ id, name }) => (
    <Sample key={id} label={name}>
      <Groups communityId={id} />
    </Sample>
  ));

export const section: GallerySection = { title: 'SearchGroups', Samples };
