import { useQueryClient } from '@tanstack/react-query';

import type { Course } from '@/contract/courses';
import type { Event } from '@/contract/event';
import { eventSeed, type RowSeed, seedRow } from '@/core/cache/rowSeeds';
import { useMine } from '@/core/communities/useMine';
import { communityKey } from '@/core/queries/keys';
import { publicAssetUrl } from '@/media/publicAssetUrl';

export type RowTop = Omit<RowSeed, 'host'>;

export const courseTop = (
  course: Pick<Course, 'title'> & Partial<Pick<Course, 'coverAssetId' | 'description'>>,
): RowTop => ({
  title: course.title,
  image: publicAssetUrl(course.coverAssetId),
  line: course.description ?? null,
});

/** Null for a trip. */
export const eventTop = (
  event: Pick<Event, 'kind' | 'title' | 'coverAssetId' | 'startsAt' | 'endsAt' | 'location'>,
): RowTop | null => eventSeed({ ...event, coverKey: event.coverAssetId }, publicAssetUrl);

/** Keeps what a row knows, with the community's creator as host, for the page that the row is about to open. */
export function useSeedRow(communityId: string | null | undefined) {
  const client = useQueryClient();
  const name = useMine(communityId)?.creatorName;
  return (kind: string, id: string, top: RowTop) => {
    const community = communityId ? client.getQueryData(communityKey(communityId)) : undefined;
    seedRow(kind, id, {
      ...top,
      image: top.image ?? (kind === 'event' ? publicAssetUrl(community?.coverKey) : null),
      host: name ? { name, photo: publicAssetUrl(community?.creatorAvatarKey) } : null,
    });
  };
}
