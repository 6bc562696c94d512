/*
 * Decides whether a post has a shareable page and prepares what is said when it is shared. The
 * community and its groups are looked up first, since `postShareSlug` judges the post together
 * with both. Only with a slug and a share function does the caller get something to call; until
 * then it gets null.
 */
import { useQuery } from '@tanstack/react-query';

import type { JobAlert } from '@/contract/alertPosts';
import type { GroupMessage } from '@/contract/groupMessage';
import { useCommunity } from '@/core/communities/useCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { alertViewOf } from '@/core/posts/alertViewOf';
import { groupsQuery } from '@/core/queries/groups';
import { postShareSlug } from '@/features/share/postShareSlug';
import { useShareItem } from '@/features/share/useShareItem';

type Id = string | null | undefined;

/** The first line of a post; empty when it has no words. */
const headlineOf = ({ body }: Pick<GroupMessage, 'body'>) =>
  (body ?? '').trim().split('\n', 1)[0]!.slice(0, 120);

interface PostShareOptions {
  /** Names the job in place of the post's first line. */
  job?: Pick<JobAlert, 'role' | 'company'> | null;
}

/** Shares the page that a channel's post has for everyone; null while it cannot be shared. */
export function usePostShare(
  communityId: Id,
  groupId: Id,
  post: GroupMessage | null | undefined,
  { job }: PostShareOptions = {},
) {
  const { kinds, jobMessage, postMessage } = useStrings().shareNL;
  const { data: community } = useCommunity(communityId);
  const { data: groups } = useQuery({
    ...groupsQuery(communityId ?? ''),
    enabled: Boolean(communityId && post),
  });
  const group = groups?.find(({ id }) => id === groupId);
  // The group is undefined until the list has loaded or when the id isn't in it, and is passed on
  // as such.
  const slug = post ? postShareSlug(post, group, community) : null;
  const share = useShareItem(slug ? communityId : null);
  if (!share || !slug || !post) return null;

  const alert = alertViewOf(post)?.jobAlert;
  const sub = community?.name ?? '';
  // The `job` option changes only the title and the message; the job details come from the post's
  // own alert. Without the option, a body of "Yoga at 6\nBring a mat" is titled "Yoga at 6", cut
  // at 120 characters, and a post without words gets the general name for posts.
  return () =>
    share({
      slug,
      id: post.id,
      title: job ? `${job.role} · ${job.company}` : headlineOf(post) || kinds.post,
      kind: slug === 'job' ? kinds.job : kinds.post,
      sub,
      job: alert && {
        role: alert.role,
        company: alert.company,
        location: alert.location,
        lastDate: alert.deadline,
      },
      message: job ? jobMessage(job.role, job.company) : postMessage(sub),
    });
}
