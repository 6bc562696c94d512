import { queryOptions } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import type { GroupMessage } from '@/contract/groupMessage';
import { isUnreached } from '@/core/api/isUnreached';
import { typedKey } from '@/core/cache/typedKey';
import { byText } from '@/core/format/byText';
import { fieldsOf, listOf, numberOf, oneOf, textOf } from '@/core/posts/payloadFields';
import { fetchNewestPosts } from '@/core/queries/newestPosts';

import { RECIPE_MEALS } from './recipeChips';

/** A recipe or an itinerary that was posted in one of the community's groups. */
export interface HubKindPost {
  id: string;
  groupId: string;
  groupName: string;
  kind: 'recipe' | 'itinerary';
  title: string;
  at: string;
  minutes: number | null;
  serves: number | null;
  kcal: number | null;
  meal: (typeof RECIPE_MEALS)[number] | null;
  tags: string[];
  /** Where an itinerary begins. */
  from: string | null;
}

type Message = Pick<GroupMessage, 'id' | 'kind' | 'body' | 'createdAt'> & { payload?: unknown };

export function kindPostOf(message: Message, group: Pick<Group, 'id' | 'name'>): HubKindPost | null {
  const { id, kind, body, createdAt } = message;
  const payload = fieldsOf(message.payload);
  const firstDay = fieldsOf(listOf(payload.days)[0]);
  const title = typeof payload.title === 'string' ? payload.title : body;
  if ((kind !== 'recipe' && kind !== 'itinerary') || !title) return null;
  return {
    id,
    groupId: group.id,
    groupName: group.name,
    kind,
    title,
    at: createdAt,
    minutes: numberOf(payload.minutes) ?? null,
    serves: numberOf(payload.serves) ?? null,
    kcal: numberOf(payload.kcal) ?? null,
    meal: oneOf(RECIPE_MEALS, payload.meal) ?? null,
    tags: listOf(payload.tags).flatMap((tag) => textOf(tag) ?? []),
    from: (kind === 'itinerary' && textOf(firstDay.title)?.trim()) || null,
  };
}

/** Of each group. */
export const NEWEST = 100;

async function readGroup(communityId: string, group: Group, isWhole: boolean) {
  const posts: HubKindPost[] = [];
  let before: string | null | undefined;
  do {
    const kinds = ['recipe', 'itinerary'] as const;
    const page = await fetchNewestPosts(communityId, group.id, NEWEST, kinds, before ?? undefined);
    posts.push(...page.messages.flatMap((message) => kindPostOf(message, group) ?? []));
    before = isWhole ? page.nextBefore : null;
  } while (before);
  return posts;
}

/**
 * Newest first: what each group has had lately, or all of it. A group that cannot be read adds nothing; without any answer
 * at all the read has failed, and that of all also where a group broke off: its newest would be gone from the page.
 */
export const hubKindPostsQuery = (communityId: string, groups: readonly Group[], isWhole = false) =>
  queryOptions({
    queryKey: typedKey(
      'communities',
      communityId,
      'hub-kind-posts',
      groups.map(({ id }) => id).join(','),
      ...(isWhole ? ['whole'] : []),
    ),
    queryFn: async () => {
      const reads = await Promise.allSettled(groups.map((group) => readGroup(communityId, group, isWhole)));
      const failures: unknown[] = reads.flatMap((read) => (read.status === 'rejected' ? [read.reason] : []));
      if ((isWhole || failures.length === reads.length) && failures.some(isUnreached))
        throw failures.find(isUnreached);
      return reads
        .flatMap((read) => (read.status === 'fulfilled' ? read.value : []))
        .toSorted((a, b) => byText(b.at, a.at));
    },
    staleTime: 60_000,
  });
