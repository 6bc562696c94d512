/*
 * Lists what to fetch ahead for the pages around running a community: route code, query data and
 * pictures of members. Data and pictures are not fetched while the list is built, since each is a
 * callback that runs when its item does. The data callbacks go through prefetchAbsent, so an
 * answer in the cache or a read that a screen observes is left alone.
 */
import type { QueryClient } from '@tanstack/react-query';

import { codeItem } from '@/core/prefetch/codeItem';
import { routeFile } from '@/core/prefetch/homeChain';
import { groupsQuery } from '@/core/queries/groups';
import { membersQuery } from '@/core/queries/members';
import { accessRequestsQuery, moderationQueueQuery } from '@/core/queries/studio';
import type { WarmItem } from '@/core/warm/WarmItem';
import { dataItem } from '@/core/warm/warmQueue';
import { prefetchImg } from '@/kit/pictures/prefetchImg';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { prefetchAbsent } from './prefetchRead';
import { warmReads } from './warmReads';

const FACES = 12;
const FACE = { w: 48, h: 48 };

/** What opens next from the page on which a community is run. */
export function manageItems(client: QueryClient, communityId: string, isCreator: boolean): WarmItem[] {
  // The path holds the literal `[id]`, so the code is the same for each community, while the data
  // keys below carry the id.
  const code = (page: string) => codeItem(routeFile(`(app)/community/[id]/${page}`));
  // For community c1, `data('safety', 'moderation-queue', job)` gets the key `safety:c1` and the
  // path `/community/c1/moderation-queue`.
  const data = (name: string, page: string, job: () => unknown) =>
    dataItem(`${name}:${communityId}`, `/community/${communityId}/${page}`, job);
  const members = membersQuery(communityId);
  const faces = () => {
    // Read when the job runs, not when the list is made: the members item stands before the
    // pictures so that its answer can be here by then. Without it the list is empty and no picture
    // is asked for.
    const first = client.getQueryData(members.queryKey)?.pages[0]?.members ?? [];
    for (const { avatarKey } of first.slice(0, FACES)) prefetchImg(publicAssetUrl(avatarKey), FACE);
  };
  return [
    ...(isCreator
      ? [code('earnings'), data('earnings', 'earnings', () => prefetchAbsent(client, warmReads.earnings?.()))]
      : []),
    code('members'),
    data('members', 'members', () => prefetchAbsent(client, members)),
    { key: `img:members:${communityId}`, kind: 'image', run: faces },
    code('manage'),
    code('moderation-queue'),
    data('safety', 'moderation-queue', () =>
      Promise.all([
        prefetchAbsent(client, moderationQueueQuery(communityId)),
        prefetchAbsent(client, accessRequestsQuery(communityId), { retry: false }),
      ]),
    ),
    code('insights'),
    code('settings'),
    data('settings', 'settings', () =>
      Promise.all([
        prefetchAbsent(client, warmReads.community?.(communityId)),
        prefetchAbsent(client, groupsQuery(communityId)),
      ]),
    ),
  ];
}
